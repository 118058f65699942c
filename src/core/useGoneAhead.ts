import { useState } from 'react'
import { TimeUtils } from './TimeUtils'
import { useLasting } from './useLasting'

const PATIENCE = 3 * TimeUtils.second

/**
 * True once the lower part (`isThere`) was shown without the upper one (`isMissing`), which took too long. It stays true,
 * because the upper part must not push the lower one away later.
 */
export const useGoneAhead = (isThere: boolean, isMissing: boolean) => {
  const isOverdue = useLasting(isMissing, PATIENCE)
  const [hasGoneAhead, setHasGoneAhead] = useState(false)
  if (isThere && isOverdue && !hasGoneAhead) {
    setHasGoneAhead(true)
  }
  return hasGoneAhead
}
