import { CACHED_API } from '@/api/CACHED_API'
import { getAddressPattern } from '@/api/composePath'
import { forgetAllTold } from '@/api/lastTold'
import { dropReads, revalidateReads } from '@/api/readCache'
import { reread } from '@/api/reread'
import type { StoreState } from '../store/SliceBuilder'

/** The session of a guest whom the shop does not know yet. */
export const NO_SESSION = {
  cookies: {},
  isLoggedIn: false,
  isDoubtful: false,
  isInProgressLogin: false,
  isSigningIn: false,
}

const pick = <Slice extends object, Name extends keyof Slice>(slice: Slice, names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, slice[name]])) as Pick<Slice, Name>

/** Resets the state for another shop. Only what belongs to the phone stays. */
export const keepForNextShop = (now: StoreState, initial: StoreState): StoreState => ({
  ...initial,
  ...pick(now, ['auth', 'environment', 'isHydrated', 'isMigrated', 'optionalVersion', 'location']),
  category: { ...initial.category, ...pick(now.category, ['sort']) },
  // The customer is told whether his order exists when he comes back. The shop's answer goes, because nobody else may see
  // whose order it is.
  sentOrder: { ...now.sentOrder, record: now.sentOrder.record && { ...now.sentOrder.record, answer: undefined } },
  notifications: {
    ...initial.notifications,
    ...pick(now.notifications, ['permissionAskStatus', 'isPushEnabled', 'isPermEnabled']),
  },
})

/**
 * Resets the state for another customer of the same shop. What the shop tells everybody stays as well. Everything else is
 * reset, so that it cannot end up in the next customer's order.
 */
export const keepForNextCustomer = (now: StoreState, initial: StoreState): StoreState => ({
  ...keepForNextShop(now, initial),
  ...pick(now, ['adBanner', 'blackFriday', 'category', 'pickupPointsCoords']),
  pickupPoints: {
    ...initial.pickupPoints,
    ...pick(now.pickupPoints, ['data', 'filtersData', 'pager', 'coords', 'selectedFilters', 'isValidating']),
  },
})

const createOwnerTest = (isForAll: boolean) => {
  const meant = Object.values(CACHED_API).filter((read) => !!read.isForAll === isForAll)
  const pattern = new RegExp(`/(?:${meant.map(({ endpoint }) => getAddressPattern(endpoint)).join('|')})`)
  return (url: string) => pattern.test(url)
}

const isOfCustomer = createOwnerTest(false)
const isOpenToAll = createOwnerTest(true)
/**
 * One address matches both patterns: the customer's contributions (`discussion/contributions/`) look like the discussion of
 * a product.
 */
const isForAll = (url: string) => isOpenToAll(url) && !isOfCustomer(url)

const forgetReads = (isMeant: (url: string) => boolean) => {
  forgetAllTold()
  dropReads(isMeant)
}

/** Forgets everything that was read for a customer, endless lists and answers on their way included. */
export const forgetCustomerReads = () => forgetReads((url) => !isForAll(url))

export const forgetAllReads = () => forgetReads(() => true)

/**
 * Called after each change of the customer. Even what everybody may read can hold something of the customer's, such as his
 * prices or his review. So what is on the screen is read again, after the basket, which was forgotten.
 */
export const readForNewCustomer = async () => {
  await reread(CACHED_API.CART)
  await revalidateReads(isForAll)
}
