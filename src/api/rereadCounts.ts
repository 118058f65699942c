import { CACHED_API } from './CACHED_API'
import type { RequestApiDef } from './REQUEST_API'
import type { UserMenuItemType } from './records/user'
import { reread } from './reread'

/** Each count in the customer's record, with the part of the address that all writes changing it have in common. */
const COUNTED: Record<UserMenuItemType, string> = {
  ORDERS: 'order',
  PRODUCT_LISTS: 'list',
  FAVORITE_PRODUCTS: 'favoriteProducts',
  PRICES_AND_NEWS_MONITORING: 'watchdogs',
  REVIEWS: 'review',
  COMMENTS: 'discussion',
  DELIVERY_ADDRESSES: 'deliveryAddresses',
}

const changesCount = ({ method, url }: RequestApiDef) =>
  (method === 'POST' || method === 'DELETE') && Object.values(COUNTED).some((part) => url.split('/').includes(part))

/** Called after each accepted write: the account's menus show these counts. */
export const rereadCounts = (written: RequestApiDef) => {
  if (changesCount(written)) {
    // Requests go one by one. With the timeout, what the page itself reads again after its write stands in line first.
    setTimeout(() => void reread(CACHED_API.USER))
  }
}
