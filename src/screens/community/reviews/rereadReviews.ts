import { CACHED_API } from '@/api/CACHED_API'
import { reread, rereadChanged } from '@/api/reread'

/** Reads again what shows reviews. It never fails. */
export const rereadReviews = async () => {
  await Promise.all([rereadChanged(CACHED_API.REVIEWS), rereadChanged(CACHED_API.PRODUCT_REVIEWS)])
  // The averages lie further back: nobody waits for them.
  void reread(CACHED_API.PRODUCTS)
}
