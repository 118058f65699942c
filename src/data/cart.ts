import type { Middleware } from 'swr'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { proveCustomer } from '@/api/calls/exchange'
import { backgroundFetcher, defaultFetcher, UNREADABLE_ANSWER } from '@/api/client'
import { getRecords } from '@/api/getRecords'
import { forgetTold, isToldWithin, noteTold } from '@/api/lastTold'
import { getKnownAnswer } from '@/api/readCache'
import type { CartItem, CartRecord } from '@/api/records/cart'
import type { AnswerOf } from '@/api/records/contract'
import { TimeUtils } from '@/core/TimeUtils'
import { useStore } from '@/state/store/useStore'
import { noteReading } from './reading/rereading'

const LIFETIME = 30 * TimeUtils.second

/**
 * The basket is read after each write, but not through the cache, which would read it again for the next page that opens.
 */
const skipIfJustRead: Middleware = (useNext) => (key, fetcher, config) =>
  useNext(key, fetcher, { ...config, revalidateIfStale: !isToldWithin('basket', LIFETIME) })

/** Whether the known basket is recent enough for an order. It is read every 30 s, and one of these readings may fail. */
export const isCartRecent = () => isToldWithin('basket', 2 * LIFETIME)

let changes = 0

/** Called after each write to the basket. Until it is read again, its counts and prices are only our own sum. */
export const noteCartChange = () => {
  changes += 1
  forgetTold('basket')
}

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

const isDoubtful = () => useStore.getState().auth.isDoubtful

/** An expired session gets a new guest's basket. Do not show that in place of a full one. */
const checkEmptyBasket = async (url: string) => {
  if (isDoubtful()) {
    await proveCustomer()
  }
  if (isDoubtful() && getKnownAnswer(url)?.items?.length) {
    throw new Error(UNREADABLE_ANSWER)
  }
}

const createCartRead = (fetchNow: typeof defaultFetcher) => ({
  ...CACHED_API.CART,
  options: { ...CACHED_API.CART.options, use: [skipIfJustRead] },
  fetcherConfig: {
    fetcher: async (url: string) => {
      noteReading(url)
      const changesBefore = changes
      // An empty basket can come without a body.
      const answer = (await fetchNow<AnswerOf<'GET 1.2/cart'>>(url)) ?? ({} as CartRecord)
      if (!answer.items?.length) {
        await checkEmptyBasket(url)
      }
      if (answer.items?.length === 0 && !isDoubtful()) {
        useStore.getState().sentOrder.noteEmptyBasket()
      }
      // If the basket was changed during this reading, the answer may be from before.
      if (changes === changesBefore) {
        noteTold('basket')
      }
      return keepRealLines(answer)
    },
  },
})

export const CART_API = createCartRead(defaultFetcher)

/** For the badge of the header, which no customer waits for. */
export const CART_IN_BACKGROUND = inBackground(createCartRead(backgroundFetcher))
