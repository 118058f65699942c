import { CACHED_API } from '@/api/CACHED_API'
import { reread } from '@/api/reread'

/** Reads again what shows reviews, and whether the customer has written one of a product. It never fails. */
export const rereadReviews = async () => {
  await Promise.all([reread(CACHED_API.REVIEWS), reread(CACHED_API.PRODUCT_REVIEWS)])
  // The average ratings stand on pages further back: nobody has to wait for them.
  void reread(CACHED_API.PRODUCTS)
}
