import { connectFakeSession } from '../../tests/connectFakeSession'
import { CACHED_API } from './CACHED_API'
import { connectReadCache } from './readCache'
import { reread } from './reread'

const SHOP = 'https://shop.test/mobileapi2/'
const PATHS = {
  reviews: '1.0/products/p1/review?page=1&pageSize=50&',
  moreReviews: '1.0/products/p1/review?page=2&pageSize=50&',
  otherReviews: '1.0/products/p2/review?page=1&pageSize=50&',
  product: '1.2/products/p1',
  invoices: '1.0/invoice?page=1&pageSize=30&',
  unpaidInvoices: '1.0/invoice/unpaid?page=1&pageSize=30&',
  search: '1.1/search/categories',
}

const keys = Object.fromEntries(Object.entries(PATHS).map(([name, path]) => [name, SHOP + path]))
const cacheKeys = new Map<string, object>([
  ...Object.values(keys).map((key) => [key, {}] as const),
  [`$inf$${keys.reviews}`, {}],
  [`@"${keys.search}",#query:"mys",,`, {}],
  [`https://other.test/mobileapi2/${PATHS.product}`, {}],
])

const readAgain = jest.fn()

beforeEach(() => {
  readAgain.mockClear()
  connectReadCache(cacheKeys, async (key: unknown) => {
    readAgain(key)
    return []
  })
  connectFakeSession({ getEnvironmentUrl: () => SHOP })
})

it.each([
  {
    what: 'all pages of one product',
    act: () => reread(CACHED_API.PRODUCT_REVIEWS, undefined, 'p1'),
    expected: [keys.reviews, keys.moreReviews, `$inf$${keys.reviews}`],
  },
  {
    what: 'everything that was read by the definition',
    act: () => reread(CACHED_API.PRODUCT_REVIEWS),
    expected: [keys.reviews, keys.moreReviews, keys.otherReviews, `$inf$${keys.reviews}`],
  },
  {
    what: 'the lists below an address, such as unpaid invoices',
    act: () => reread(CACHED_API.USER_INVOICES),
    expected: [keys.invoices, keys.unpaidInvoices],
  },
  {
    what: 'searches, whatever was searched',
    act: () => reread(CACHED_API.SEARCH_CATEGORY),
    expected: [keys.search, `@"${keys.search}",#query:"mys",,`],
  },
  { what: 'only the environment in use', act: () => reread(CACHED_API.PRODUCTS, 'p1'), expected: [keys.product] },
  { what: 'nothing of a guest', act: () => reread(CACHED_API.USER_INVOICES, undefined, false), expected: [] },
])('reads again $what', async ({ act, expected }) => {
  await act()
  expect(readAgain.mock.calls.flat().sort()).toEqual([...expected].sort())
})
