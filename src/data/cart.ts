import { CACHED_API } from '@/api/CACHED_API'
import { createRequestLock, defaultFetcher, runExclusiveRequest } from '@/api/client'
import type { CartRecord } from '@/api/records/cart'
import { cartCachedInfo, cartCacheGeneration, setCartCache } from '@/api/responseCaches'
import { TimeUtils } from '@/core/TimeUtils'

const ANSWER_LIFETIME = 30 * TimeUtils.second

const cartLock = createRequestLock()

/** Whether an answer kept in memory is still young enough to serve a read. One from the future tells of a reset clock. */
export const shouldBeDeduped = ({ lastCachedTimestamp }: { lastCachedTimestamp: number }, interval: number) =>
  Math.abs(Date.now() - lastCachedTimestamp) <= interval

/** Reads that come together wait for one another, so the later ones find the answer of the first. */
const fetchCart = (url: string) =>
  runExclusiveRequest(async () => {
    if (cartCachedInfo && shouldBeDeduped(cartCachedInfo, ANSWER_LIFETIME)) {
      return cartCachedInfo.data
    }
    const generation = cartCacheGeneration
    const data = await defaultFetcher<CartRecord>(url)
    if (data) {
      setCartCache({ data, lastCachedTimestamp: Date.now() }, generation)
    }
    return data
  }, cartLock)

export const CART_API = { ...CACHED_API.CART, fetcherConfig: { fetcher: fetchCart } }
