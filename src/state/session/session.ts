import { CACHED_API } from '@/api/CACHED_API'
import { dropReads, revalidateReads } from '@/api/readCache'
import { reread } from '@/api/reread'
import type { StoreState } from '../store/SliceBuilder'

const createReadTest = (paths: string[]) => {
  const pattern = new RegExp(`/\\d+\\.\\d+/(${paths.join('|')})([/?]|$)`)
  return (url: string) => pattern.test(url)
}

/** Reads that answer about the customer, or about the guest of this session. */
const isOfCustomer = createReadTest([
  'cart',
  'user',
  'notifications',
  'watchdogs',
  'review',
  'rma',
  'insurance',
  'invoice',
  'voucher',
  'delivery',
  'discussion/contributions',
  'products/last-visited-products',
  'technical-questions',
])

/** Reads for everybody that hold something of the customer's as well: the own review or post, the price level. */
const isForEverybody = createReadTest(['([^?]+/)?products', 'discussion', 'timeLimitedOffers'])

/** Forgets everything that was read for a customer, endless lists and answers on their way included. */
export const forgetCustomerReads = () => dropReads(isOfCustomer)

export const forgetAllReads = () => dropReads(() => true)

/** For each change of the customer. What stays on the screen is read again; the basket, which was forgotten, first. */
export const readForNewCustomer = async () => {
  await reread(CACHED_API.CART)
  await revalidateReads((url) => isForEverybody(url) && !isOfCustomer(url))
}

/** Whatever the store keeps of a customer belongs here, else it goes out with the next one's order. */
export const forgetCustomer = (state: StoreState, initial: StoreState) => {
  state.auth.shouldResetOrderAddress = true
  state.notifications.isInitialized = false
  state.orderNote = initial.orderNote
  state.heureka = initial.heureka
  state.marketing = initial.marketing
  state.sellingOptions = initial.sellingOptions
  state.selectedDelivery = null
  state.payTypes.selectedPayType = null
  state.pickupPoints.history.searches = []
}
