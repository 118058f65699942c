import { CACHED_API } from '@/api/CACHED_API'
import { reread, rereadUntilChanged } from '@/api/reread'

/** Reads again what shows reviews, and whether the customer has written one of the product. It never fails. */
export const rereadReviews = async (reviewedId?: string) => {
  await Promise.all([rereadUntilChanged(CACHED_API.REVIEWS), rereadUntilChanged(CACHED_API.PRODUCT_REVIEWS)])
  // The average ratings stand on pages further back: nobody has to wait for them.
  void (reviewedId ? rereadUntilChanged(CACHED_API.PRODUCTS, reviewedId) : reread(CACHED_API.PRODUCTS))
}
