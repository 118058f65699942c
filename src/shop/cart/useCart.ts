import { useSyncExternalStore } from 'react'
import type { CartRecord } from '@/api/records/cart'
import { clearCartCache } from '@/api/responseCaches'
import { CART_API, CART_IN_BACKGROUND } from '@/data/cart'
import { type ReadHandle, useApiInScreen } from '@/data/reading/useApi'
import { GoodsVariant, newFilterCartByVariant } from './cartLines'
import { cartWriter } from './cartWriter'
import { showCart } from './createCartWriter'

/** The record with the presses that the shop does not know of yet. */
const useShownCart = (record?: CartRecord) => {
  const unsent = useSyncExternalStore(cartWriter.subscribe, cartWriter.getUnsent)
  return record && showCart(record, unsent)
}

/** The server's answer is kept in memory for a while: whoever asks for the basket anew must not be given the old one. */
const withClearing = ({ mutate, ...read }: ReadHandle<CartRecord>) => ({
  ...read,
  mutate: (...change: Parameters<typeof mutate>) => {
    clearCartCache()
    // The cache counts the arguments: an undefined one would empty the basket instead of reading it again.
    return mutate<CartRecord>(...change)
  },
})

/** The basket as the server keeps it, with the customer's latest presses. Its `mutate` asks the server itself. */
export const useCart = (variant: GoodsVariant = GoodsVariant.ALL) => {
  const read = useApiInScreen(CART_API)
  const data = useShownCart(read.data)
  return newFilterCartByVariant(variant, withClearing({ ...read, data }))
}

/** What the header's badge tells: how many pieces, and whether one of them can no longer be bought. */
export const useCartCount = () => {
  const lines = useShownCart(useApiInScreen(CART_IN_BACKGROUND).data)?.items ?? []
  return {
    cartItemsCount: lines.reduce((sum, { count }) => sum + count, 0),
    isInvalidItemIncluded: lines.some(({ timeLimitedOfferInvalid }) => timeLimitedOfferInvalid),
  }
}
