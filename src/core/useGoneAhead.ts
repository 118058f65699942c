import { useState } from 'react'
import { TimeUtils } from './TimeUtils'
import { useLasting } from './useLasting'

const PATIENCE = 3 * TimeUtils.second

/**
 * Whether what is there has been shown without what is missing above it: it does not wait long. That stays so, as a
 * latecomer would push away what the customer looks at.
 */
export const useGoneAhead = (isThere: boolean, isMissing: boolean) => {
  const isOverdue = useLasting(isMissing, PATIENCE)
  const [hasGoneAhead, setHasGoneAhead] = useState(false)
  if (isThere && isOverdue && !hasGoneAhead) {
    setHasGoneAhead(true)
  }
  return hasGoneAhead
}
