import { useEffect, useRef } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { clearCartCache } from '@/api/responseCaches'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { CART_API } from '@/data/cart'
import { useApi } from '@/data/useApi'

/** Fetches the home page and the cart again when the Black Friday event starts or ends. */
export const useBFUpdateData = () => {
  const isActive = useIsBlackFridayActive()
  const seenState = useRef(isActive)
  const { mutate: rereadHomepage } = useApi(CACHED_API.HOMEPAGE)
  const { mutate: rereadCart } = useApi(CART_API)

  useEffect(() => {
    if (seenState.current !== isActive) {
      seenState.current = isActive
      clearCartCache()
      void rereadHomepage()
      void rereadCart()
    }
  }, [isActive, rereadHomepage, rereadCart])
}
