import { CACHED_API } from './CACHED_API'
import type { RequestApiDef } from './REQUEST_API'
import type { UserMenuItemType } from './records/user'
import { reread } from './reread'

/** What the customer's record counts, by the part of the address that all writes to it have in common. */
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

/** For each write that the shop has accepted: the account's menus show how many there are now. */
export const rereadCounts = (written: RequestApiDef) => {
  if (changesCount(written)) {
    // Requests go one by one. What the page itself reads again after its write stands in line by then.
    setTimeout(() => void reread(CACHED_API.USER))
  }
}
