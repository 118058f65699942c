import { CACHED_API, type CachedApiDef } from '@/api/CACHED_API'
import { composeUrl } from '@/api/client'
import { dropReads, revalidateKey } from '@/api/readCache'
import { clearCartCache, clearOrdersCache } from '@/api/responseCaches'

/** Paths whose answer depends on who is signed in. */
const CUSTOMER_PATHS = [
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
  'technical-questions/last-visited-products',
  'technical-questions/last-bought-products',
]

const CUSTOMER_READ = new RegExp(`^[\\d.]+/(${CUSTOMER_PATHS.join('|')})([/?]|$)`)

const clearResponseCaches = () => {
  clearCartCache()
  clearOrdersCache()
}

/** Forgets everything that was read for a customer, endless lists included. */
export const clearAuthData = (environmentUrl: string) => {
  clearResponseCaches()
  dropReads((url) => url.startsWith(environmentUrl) && CUSTOMER_READ.test(url.slice(environmentUrl.length)))
}

/** Forgets everything that was read from an environment. */
export const clearEnvironmentData = (environmentUrl: string) => {
  clearResponseCaches()
  dropReads((url) => url.startsWith(environmentUrl))
}

const readAgain = async <Args extends unknown[]>(
  environmentUrl: string,
  { version, url }: CachedApiDef<Args>,
  ...args: Args
) => {
  const path = url(...args)
  if (path) {
    await revalidateKey(composeUrl(environmentUrl, version, path))
  }
}

export const refreshCart = (environmentUrl: string) => {
  clearCartCache()
  return readAgain(environmentUrl, CACHED_API.CART)
}

export const refreshActionOffers = (environmentUrl: string, areOffersDisabled?: boolean) =>
  readAgain(environmentUrl, CACHED_API.HOMEPAGE_ACTION_OFFER_CAROUSEL, areOffersDisabled)

/**
 * For each change of the customer: what was read for the one before goes, and what is shown to everybody is read again.
 * Only the cart is waited for.
 */
export const refreshAuthData = async (environmentUrl: string) => {
  clearAuthData(environmentUrl)
  void readAgain(environmentUrl, CACHED_API.HOMEPAGE)
  await refreshCart(environmentUrl)
}
