import { CACHED_API } from '@/api/CACHED_API'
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

export const refreshCart = (environmentUrl: string) => {
  clearCartCache()
  return revalidateKey(composeUrl(environmentUrl, CACHED_API.CART.version, 'cart'))
}

/** Nothing reads the offers while the shop has switched them off. */
export const refreshActionOffers = async (environmentUrl: string, areOffersDisabled?: boolean) => {
  const { version, url } = CACHED_API.HOMEPAGE_ACTION_OFFER_CAROUSEL
  const path = url(areOffersDisabled)
  if (path) {
    await revalidateKey(composeUrl(environmentUrl, version, path))
  }
}

/**
 * For each change of the customer: what was read for the one before goes, and what is shown to everybody is read again.
 * Only the cart is waited for.
 */
export const refreshAuthData = async (environmentUrl: string) => {
  clearAuthData(environmentUrl)
  void revalidateKey(composeUrl(environmentUrl, CACHED_API.HOMEPAGE.version, 'products/homepage'))
  await refreshCart(environmentUrl)
}
