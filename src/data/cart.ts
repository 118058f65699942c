import type { Middleware } from 'swr'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { proveCustomer } from '@/api/calls/exchange'
import { backgroundFetcher, defaultFetcher, UNREADABLE_ANSWER } from '@/api/client'
import { getRecords } from '@/api/getRecords'
import { isToldWithin, noteDoubt, noteTold } from '@/api/knowledge'
import { getKnownAnswer } from '@/api/readCache'
import type { CartItem, CartRecord } from '@/api/records/cart'
import type { AnswerOf } from '@/api/records/contract'
import { TimeUtils } from '@/core/TimeUtils'
import { useStore } from '@/state/store/useStore'
import { noteReading } from './reading/rereading'

const LIFETIME = 30 * TimeUtils.second

/** After each write the basket has just been read, which the cache does not know: a page opened then would ask again. */
const keepYoung: Middleware = (useNext) => (key, fetcher, config) =>
  useNext(key, fetcher, { ...config, revalidateIfStale: !isToldWithin('basket', LIFETIME) })

/** Whether the known basket is what the shop has said a moment ago. It is read in a period, and one reading may fail. */
export const isCartRecent = () => isToldWithin('basket', 2 * LIFETIME)

let changes = 0

/** Until it is read again, its counts and prices are only worked out here. */
export const noteCartChange = () => {
  changes += 1
  noteDoubt('basket')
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

/** It may be a new guest's: the customer must not read that his own is empty. Where he knows of none, he can fill it. */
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
  options: { ...CACHED_API.CART.options, use: [keepYoung] },
  fetcherConfig: {
    fetcher: async (url: string) => {
      noteReading(url)
      const changesBefore = changes
      // An empty one can come without a body.
      const answer = (await fetchNow<AnswerOf<'GET 1.2/cart'>>(url)) ?? ({} as CartRecord)
      if (!answer.items?.length) {
        await checkEmptyBasket(url)
      }
      if (answer.items?.length === 0 && !isDoubtful()) {
        useStore.getState().sentOrder.noteEmptyBasket()
      }
      // An answer from before a change says nothing of it.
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
