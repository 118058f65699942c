import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { createRequestLock, hurryRequest, runExclusiveRequest } from '@/api/calls/requestLock'
import { backgroundFetcher, defaultFetcher } from '@/api/client'
import { getRecords } from '@/api/getRecords'
import type { CartItem, CartRecord } from '@/api/records/cart'
import { cartCachedInfo, cartCacheGeneration, setCartCache } from '@/api/responseCaches'
import { TimeUtils } from '@/core/TimeUtils'
import { useStore } from '@/state/store/useStore'

const ANSWER_LIFETIME = 30 * TimeUtils.second

const cartLock = createRequestLock()

/** Whether an answer kept in memory is still young enough to serve a read. One from the future tells of a reset clock. */
export const shouldBeDeduped = ({ lastCachedTimestamp }: { lastCachedTimestamp: number }, interval: number) =>
  Math.abs(Date.now() - lastCachedTimestamp) <= interval

const keepRealGroups = (line: CartItem) =>
  getRecords(line.sellingOptionGroups).map((group) => ({ ...group, options: getRecords(group.options) }))

/** Header and basket live on this record: a line without a product must not take them down. */
const keepRealLines = (cart: CartRecord): CartRecord => ({
  ...cart,
  assemblies: getRecords(cart.assemblies),
  items: getRecords(cart.items)
    .filter(({ product }) => product?.id)
    .map((line) => ({ ...line, hooks: getRecords(line.hooks), sellingOptionGroups: keepRealGroups(line) })),
})

/** Reads that come together wait for one another, so the later ones find the answer of the first. */
const createFetcher = (fetchNow: typeof defaultFetcher) => (url: string) =>
  runExclusiveRequest(async () => {
    if (cartCachedInfo && shouldBeDeduped(cartCachedInfo, ANSWER_LIFETIME)) {
      return cartCachedInfo.data
    }
    const generation = cartCacheGeneration
    const answer = await fetchNow<CartRecord>(url)
    if (!answer) {
      return undefined
    }
    if (answer.items?.length === 0) {
      useStore.getState().sentOrder.noteEmptyBasket()
    }
    const data = keepRealLines(answer)
    setCartCache({ data, lastCachedTimestamp: Date.now() }, generation)
    return data
  }, cartLock)

const dedupingFetcher = createFetcher(defaultFetcher)

export const CART_API = {
  ...CACHED_API.CART,
  fetcherConfig: {
    fetcher: (url: string) => {
      // The badge's read lets everything else go first, and this one waits for it.
      hurryRequest(url)
      return dedupingFetcher(url)
    },
  },
}

/** For the badge of the header, which no customer waits for. */
export const CART_IN_BACKGROUND = {
  ...inBackground(CACHED_API.CART),
  fetcherConfig: { fetcher: createFetcher(backgroundFetcher) },
}
