import { useEffect, useRef } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { reread } from '@/api/reread'
import { TimeUtils } from '@/core/TimeUtils'
import { useIsBlackFridayActive } from '@/data/blackFriday'

/** The event starts in the same moment on every phone. If all of them asked the shop then, it would go down. */
const SPREAD = 30 * TimeUtils.second

/** Fetches the home page and the cart again when the Black Friday event starts or ends. */
export const useBFUpdateData = () => {
  const isActive = useIsBlackFridayActive()
  const seenState = useRef(isActive)

  useEffect(() => {
    if (seenState.current === isActive) {
      return
    }
    const timer = setTimeout(() => {
      seenState.current = isActive
      void reread(CACHED_API.HOMEPAGE)
      void reread(CACHED_API.CART)
    }, Math.random() * SPREAD)
    return () => clearTimeout(timer)
  }, [isActive])
}
