import { CACHED_API } from '@/api/CACHED_API'
import { reread, rereadChanged } from '@/api/reread'

/** Reads again what shows reviews, and whether the customer has written one of the product. It never fails. */
export const rereadReviews = async (reviewedId?: string) => {
  await Promise.all([rereadChanged(CACHED_API.REVIEWS), rereadChanged(CACHED_API.PRODUCT_REVIEWS)])
  // The averages lie further back: nobody waits for them.
  void (reviewedId ? rereadChanged(CACHED_API.PRODUCTS, reviewedId) : reread(CACHED_API.PRODUCTS))
}
