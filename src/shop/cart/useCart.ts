import { useSyncExternalStore } from 'react'
import type { CartRecord } from '@/api/records/cart'
import { CART_API, CART_IN_BACKGROUND } from '@/data/cart'
import { useApiInScreen } from '@/data/reading/useApi'
import { GoodsVariant, newFilterCartByVariant } from './cartLines'
import { cartWriter } from './cartWriter'
import { showCart } from './createCartWriter'

/** The record with the presses that the shop does not know of yet. */
const useShownCart = (record?: CartRecord) => {
  const unsent = useSyncExternalStore(cartWriter.subscribe, cartWriter.getUnsent)
  return record && showCart(record, unsent)
}

/** The basket as the server keeps it, with the customer's latest presses. */
export const useCart = (variant: GoodsVariant = GoodsVariant.ALL) => {
  const read = useApiInScreen(CART_API)
  return newFilterCartByVariant(variant, { ...read, data: useShownCart(read.data) })
}

/** The basket alone, for components that must not be drawn anew just because it is being read. */
export const useCartData = () => useShownCart(useApiInScreen(CART_API).data)

/** The basket for parts that are on every page: their reading waits until the page has read its own data. */
export const useCartInBackground = () => useShownCart(useApiInScreen(CART_IN_BACKGROUND).data)

/** What the header's badge tells: how many pieces, and whether one of them can no longer be bought. */
export const useCartCount = () => {
  const lines = useCartInBackground()?.items ?? []
  return {
    cartItemsCount: lines.reduce((sum, { count }) => sum + count, 0),
    isInvalidItemIncluded: lines.some(({ timeLimitedOfferInvalid }) => timeLimitedOfferInvalid),
  }
}
