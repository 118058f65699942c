import type { CartRecord } from '@/api/records/cart'
import { clearCartCache } from '@/api/responseCaches'
import { CART_API } from '@/data/cart'
import { type ReadHandle, useApiInScreen } from '@/data/useApi'
import { GoodsVariant, newFilterCartByVariant } from './cartLines'

/** The server's answer is kept in memory for a while: whoever changed the basket must not be given the old one. */
const withClearing = ({ mutate, ...read }: ReadHandle<CartRecord>) => ({
  ...read,
  mutate: (...change: Parameters<typeof mutate>) => {
    clearCartCache()
    // The cache counts the arguments: an undefined one would empty the basket instead of reading it again.
    return mutate<CartRecord>(...change)
  },
})

/** The basket as the server keeps it. Its `mutate` asks the server itself, never the copy in memory. */
export const useCart = (variant: GoodsVariant = GoodsVariant.ALL) =>
  newFilterCartByVariant(variant, withClearing(useApiInScreen(CART_API)))

/** What the header's badge tells: how many pieces, and whether one of them can no longer be bought. */
export const useCartCount = () => {
  const lines = useApiInScreen(CART_API).data?.items ?? []
  return {
    cartItemsCount: lines.reduce((sum, { count }) => sum + count, 0),
    isInvalidItemIncluded: lines.some(({ timeLimitedOfferInvalid }) => timeLimitedOfferInvalid),
  }
}
