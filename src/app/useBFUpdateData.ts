import { useEffect, useRef } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { reread } from '@/api/reread'
import { useIsBlackFridayActive } from '@/data/blackFriday'

/** Fetches the home page and the cart again when the Black Friday event starts or ends. */
export const useBFUpdateData = () => {
  const isActive = useIsBlackFridayActive()
  const seenState = useRef(isActive)

  useEffect(() => {
    if (seenState.current !== isActive) {
      seenState.current = isActive
      void reread(CACHED_API.HOMEPAGE)
      void reread(CACHED_API.CART)
    }
  }, [isActive])
}
