import { CACHED_API } from './CACHED_API'

const first = { page: 1, pageSize: 30 }

it.each([
  { read: 'the customer', url: CACHED_API.USER.url(false) },
  { read: 'orders', url: CACHED_API.ORDERS.url(first, false) },
  { read: 'favourites', url: CACHED_API.FAVORITES_LIST.url(first, false) },
  { read: 'complaints', url: CACHED_API.COMPLAINTS.url(first, false, 'rma/new') },
  { read: 'insurance without a search text', url: CACHED_API.SEARCH_INSURANCES.url(first, true, '') },
  { read: 'a product without an id', url: CACHED_API.PRODUCTS.url(undefined) },
  { read: 'products for one letter', url: CACHED_API.SEARCH_PRODUCTS.url(first, 't') },
  { read: 'offers that are switched off', url: CACHED_API.HOMEPAGE_ACTION_OFFER_CAROUSEL.url(true) },
])('does not read $read', ({ url }) => {
  expect(url).toBeNull()
})

it.each([
  [CACHED_API.FAVORITES.url(true), 'user/favoriteProducts'],
  [CACHED_API.LAST_VISITED_PRODUCTS.url(first, true), 'products/last-visited-products?page=1&pageSize=30&'],
  [CACHED_API.DISCUSSION_CONTRIBUTIONS.url(first), 'discussion/contributions/?page=1&pageSize=30&ASC'],
  [CACHED_API.USER_INVOICES.url(first, true, 'AFTER_DUE_DATE'), 'invoice/afterDueDate?page=1&pageSize=30&'],
  [CACHED_API.USER_DELIVERY_SEARCH_NOTES.url(first, true, '12/3 a'), 'delivery/12%2F3%20a?page=1&pageSize=30&'],
  [
    CACHED_API.PRODUCTS_IN_CATEGORY.url({ page: 2, pageSize: 30 }, 'c1', { sort: 'DEFAULT', direction: 'ASC' }, []),
    'categories/c1/products?page=2&pageSize=30&sort=DEFAULT&direction=ASC',
  ],
  [CACHED_API.HOMEPAGE_ACTION_OFFER_CAROUSEL.url(false), 'timeLimitedOffers/banners?showB2BOffers=true'],
])('reads %s', (url, expected) => {
  expect(url).toBe(expected)
})
