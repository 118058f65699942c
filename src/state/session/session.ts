import { CACHED_API } from '@/api/CACHED_API'
import { getAddressPattern } from '@/api/composePath'
import { dropReads, revalidateReads } from '@/api/readCache'
import { reread } from '@/api/reread'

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
export const forgetCustomerReads = () => dropReads((url) => !isForAll(url))

export const forgetAllReads = () => dropReads(() => true)

/**
 * For each change of the customer. What everybody may read can hold something of the customer's too, as the price level or
 * the own review: what is on the screen is read again, after the basket, which was forgotten.
 */
export const readForNewCustomer = async () => {
  await reread(CACHED_API.CART)
  await revalidateReads(isForAll)
}
