import { CACHED_API } from '@/api/CACHED_API'
import { getAddressPattern } from '@/api/composePath'
import { forgetKnowledge } from '@/api/knowledge'
import { dropReads, revalidateReads } from '@/api/readCache'
import { reread } from '@/api/reread'
import type { StoreState } from '../store/SliceBuilder'

/** The session of a guest whom the shop does not know yet. */
export const NOBODY = {
  cookies: {},
  isLoggedIn: false,
  isDoubtful: false,
  isInProgressLogin: false,
  isSigningIn: false,
}

const pick = <Slice extends object, Name extends keyof Slice>(slice: Slice, names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, slice[name]])) as Pick<Slice, Name>

/** What belongs to the phone, whatever shop it talks to and whoever holds it. */
export const keepOfPhone = (now: StoreState, initial: StoreState): StoreState => ({
  ...initial,
  ...pick(now, ['auth', 'environment', 'isHydrated', 'isMigrated', 'optionalVersion', 'location']),
  category: { ...initial.category, ...pick(now.category, ['sort']) },
  // Whether that order exists, its customer is told when he comes back. Nobody else may see whose it is.
  sentOrder: { ...now.sentOrder, record: now.sentOrder.record && { ...now.sentOrder.record, answer: undefined } },
  notifications: {
    ...initial.notifications,
    ...pick(now.notifications, ['permissionAskStatus', 'isPushEnabled', 'isPermEnabled']),
  },
})

/** The same with what the shop tells everybody. All else goes with the customer, or it would go out with the next one's order. */
export const keepOfShop = (now: StoreState, initial: StoreState): StoreState => ({
  ...keepOfPhone(now, initial),
  ...pick(now, ['adBanner', 'blackFriday', 'category', 'pickupPointsCoords']),
  pickupPoints: {
    ...initial.pickupPoints,
    ...pick(now.pickupPoints, ['data', 'filtersData', 'pager', 'coords', 'selectedFilters', 'isValidating']),
  },
})

const createReadTest = (isForAll: boolean) => {
  const meant = Object.values(CACHED_API).filter((read) => !!read.isForAll === isForAll)
  const pattern = new RegExp(`/(?:${meant.map(({ endpoint }) => getAddressPattern(endpoint)).join('|')})`)
  return (url: string) => pattern.test(url)
}

const isOfCustomer = createReadTest(false)
const isOpenToAll = createReadTest(true)
/** Some addresses match both: the products that a customer saw last look like the ones of a product. */
const isForAll = (url: string) => isOpenToAll(url) && !isOfCustomer(url)

/** Forgets everything that was read for a customer, endless lists and answers on their way included. */
export const forgetCustomerReads = () => {
  forgetKnowledge()
  dropReads((url) => !isForAll(url))
}

export const forgetAllReads = () => {
  forgetKnowledge()
  dropReads(() => true)
}

/**
 * For each change of the customer. What everybody may read can hold something of the customer's too, as the price level or
 * the own review: what is on the screen is read again, after the basket, which was forgotten.
 */
export const readForNewCustomer = async () => {
  await reread(CACHED_API.CART)
  await revalidateReads(isForAll)
}
