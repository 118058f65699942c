import type { Middleware } from 'swr'
import { TimeUtils } from '@/core/TimeUtils'
import { composePath, type PathParams } from './composePath'
import { getUrlParams, type Pageable, type SortDirection, type SortOrder } from './paging'
import type { AnswerOf, Endpoint } from './records/contract'
import { ORDERS_BE_INFO } from './responseCaches'

export type CacheKey = string | readonly [url: string, ...inputs: string[]]

/** Replaces the usual fetcher or key of one definition. */
export type FetcherConfig<Args extends unknown[] = never, Answer = unknown> = {
  /** Receives the parts of the key. */
  fetcher?: (url: string, ...inputs: string[]) => Promise<Answer | undefined>
  provideKey?: (definition: CachedApiDef<Args, Answer>, environmentUrl: string, args: Args) => CacheKey | null
}

/** Durations in milliseconds. */
export type CachedApiOptions = {
  dedupingInterval?: number
  focusThrottleInterval?: number
  refreshInterval?: number
  revalidateOnFocus?: boolean
  use?: Middleware[]
  /** Endless lists only: how many pages are asked for at first. */
  initialSize?: number
}

export type CachedApiDef<Args extends unknown[] = never, Answer = unknown> = {
  version: string
  /** Gives null while the read must not run. */
  url: (...args: Args) => string | null
  options?: CachedApiOptions
  fetcherConfig?: FetcherConfig<NoInfer<Args>, NoInfer<Answer>>
  /** Never set: it carries the type of the answer to the read hooks. */
  readonly answer?: Answer
}

type Id = string | number
type MaybeId = Id | null | undefined
type MaybePageable = Pageable | undefined
type PathBuilder<Key extends Endpoint> = (params: PathParams<Key>) => string

const { second, minute } = TimeUtils

/** The version comes from the endpoint; `url` receives the builder of the endpoint's path before its own arguments. */
const read = <Key extends Endpoint, Args extends unknown[]>(
  endpoint: Key,
  url: (path: PathBuilder<Key>, ...args: Args) => string | null,
  options?: CachedApiOptions,
): CachedApiDef<Args, AnswerOf<Key>> => ({
  version: endpoint.slice(endpoint.indexOf(' ') + 1, endpoint.indexOf('/')),
  url: (...args) => url((params) => composePath(endpoint, params), ...args),
  ...(options && { options }),
})

const readOrders = (list: keyof typeof ORDERS_BE_INFO, options: CachedApiOptions) => {
  const { url, version } = ORDERS_BE_INFO[list]
  return read(
    `GET ${version}/${url}` as const,
    (path, signedIn: boolean, pageable?: Pageable) => (signedIn ? path({}) + getUrlParams(pageable) : null),
    options,
  )
}

export type InvoiceFilter = 'ALL' | 'UNPAID' | 'AFTER_DUE_DATE'

export const getInvoiceUrl = (filter?: string) => {
  switch (filter) {
    case 'UNPAID':
      return 'invoice/unpaid'
    case 'AFTER_DUE_DATE':
      return 'invoice/afterDueDate'
    default:
      return 'invoice'
  }
}

const VOUCHER_URLS = {
  ALL: 'voucher',
  WAITING: 'voucher/waiting',
  FUTURE: 'voucher/future',
  ASSIGNED: 'voucher/assigned',
  EXPIRED: 'voucher/expired',
  USED: 'voucher/used',
  CANCELLED: 'voucher/cancelled',
} as const

export type VoucherFlag = keyof typeof VOUCHER_URLS

export const getVoucherUrl = (flag: VoucherFlag) => VOUCHER_URLS[flag]

export type ComplaintListPath = 'rma' | 'rma/cancelled' | 'rma/sent-to-service' | 'rma/new' | 'rma/finished'

export const CACHED_API = {
  USER: read('GET 1.0/user/data', (path, signedIn: boolean) => (signedIn ? path({}) : null), {
    focusThrottleInterval: 15 * second,
    dedupingInterval: 10 * second,
    refreshInterval: 5 * minute,
  }),
  USER_ADDRESS: read('GET 1.0/user/deliveryAddresses', (path, signedIn: boolean) => (signedIn ? path({}) : null), {
    focusThrottleInterval: minute,
  }),
  MARKETINGCOMMUNICATION: read(
    'GET 1.0/user/marketing-settings',
    (path, signedIn: boolean) => (signedIn ? path({}) : null),
    { focusThrottleInterval: minute },
  ),
  NOTIFICATIONS: read('GET 1.0/notifications/web', (path, signedIn: boolean) => (signedIn ? path({}) : null), {
    focusThrottleInterval: minute,
  }),
  FAVORITES: read(
    'GET 1.0/user/favoriteProducts',
    (path, signedIn: boolean, pageable?: Pageable) => (signedIn ? path({}) + getUrlParams(pageable) : null),
    { focusThrottleInterval: minute },
  ),
  FAVORITES_LIST: read(
    'GET 1.0/user/favoriteProducts/list',
    (path, pageable: MaybePageable, signedIn: boolean) => (signedIn ? path({}) + getUrlParams(pageable) : null),
    { focusThrottleInterval: minute },
  ),
  USER_COMPARE: read('GET 1.0/user/comparison', (path, signedIn: boolean) => (signedIn ? path({}) : null), {
    focusThrottleInterval: 10 * second,
    dedupingInterval: 5 * second,
    refreshInterval: 2 * minute,
  }),
  USER_COMPARE_PARAMS: read(
    'GET 1.0/user/comparison/parameters',
    (path, signedIn: boolean) => (signedIn ? path({}) : null),
    { focusThrottleInterval: 5 * minute },
  ),
  USER_PRODUCT_LISTS: read('GET 1.0/user/list', (path, signedIn: boolean) => (signedIn ? path({}) : null), {
    focusThrottleInterval: 5 * minute,
  }),
  USER_PRODUCT_LIST_DETAIL: read('GET 1.1/user/list/:listId', (path, signedIn: boolean, listId: Id) =>
    signedIn ? path({ listId }) : null,
  ),
  WATCHDOG: read('GET 1.0/watchdogs', (path, signedIn: boolean) => (signedIn ? path({}) : null), {
    focusThrottleInterval: 0,
  }),
  BONUSCLUB: read(
    'GET 1.0/user/bonusClub',
    (path, pageable: MaybePageable, signedIn: boolean) => (signedIn ? path({}) + getUrlParams(pageable) : null),
    { focusThrottleInterval: 5 * minute },
  ),
  REVIEWS: read(
    'GET 1.0/user/review',
    (path, pageable: MaybePageable, signedIn: boolean) => (signedIn ? path({}) + getUrlParams(pageable) : null),
    { focusThrottleInterval: 10 * minute },
  ),
  REVIEW_DETAIL: read(
    'GET 1.0/review/:reviewId',
    (path, signedIn: boolean, reviewId: Id) => (signedIn ? path({ reviewId }) : null),
    { focusThrottleInterval: 10 * minute },
  ),
  LAST_VISITED_PRODUCTS: read(
    'GET 1.0/products/last-visited-products',
    (path, pageable: MaybePageable, signedIn: boolean) => (signedIn ? path({}) + getUrlParams(pageable) : null),
    { focusThrottleInterval: minute, dedupingInterval: 5 * second },
  ),
  LAST_VISITED_PRODUCTS_TECH_QUESTIONS: read(
    'GET 1.0/technical-questions/last-visited-products',
    (path, signedIn: boolean) => (signedIn ? path({}) : null),
    { focusThrottleInterval: 5 * minute },
  ),
  LAST_BOUGHT_PRODUCTS_TECH_QUESTIONS: read(
    'GET 1.0/technical-questions/last-bought-products',
    (path, signedIn: boolean) => (signedIn ? path({}) : null),
    { focusThrottleInterval: 5 * minute },
  ),

  ORDERS: readOrders('base', { dedupingInterval: 10 * second, refreshInterval: 15 * second }),
  ORDERS_OPEN: readOrders('open', { dedupingInterval: 10 * second, refreshInterval: 15 * second }),
  ORDERS_CLOSED: readOrders('closed', { focusThrottleInterval: 15 * second }),
  ORDERS_CANCELLED: readOrders('cancelled', { focusThrottleInterval: 15 * second }),
  ORDER_DETAIL: read('GET 1.1/user/orders/:orderId', (path, orderId: Id) => path({ orderId }), {
    focusThrottleInterval: 0,
    refreshInterval: 15 * second,
  }),
  /** The server gives the whole list at once: the pageable is not sent. */
  USER_ORDERS_CONTACTLESS: read(
    'GET 1.0/user/orders/contactless',
    (path, _pageable: MaybePageable, signedIn: boolean) => (signedIn ? path({}) : null),
    { focusThrottleInterval: 0, refreshInterval: 15 * second },
  ),
  COMPLAINT: read('GET 1.0/rma', (path, signedIn: boolean) => (signedIn ? path({}) : null), {
    focusThrottleInterval: minute,
  }),
  COMPLAINTS: read(
    'GET 1.0/rma',
    (_path, pageable: MaybePageable, signedIn: boolean, listPath: ComplaintListPath) =>
      signedIn ? listPath + getUrlParams(pageable) : null,
    { focusThrottleInterval: minute },
  ),
  /** Sent as POST with the query in the body. */
  COMPLAINABLE_PRODUCTS: read(
    'POST 1.1/rma/products',
    (path, _query: string, signedIn: boolean, pageable?: Pageable) =>
      signedIn ? path({}) + getUrlParams(pageable) : null,
    { focusThrottleInterval: minute },
  ),
  INSURANCES: read(
    'GET 1.0/insurance',
    (path, pageable: MaybePageable, signedIn: boolean) => (signedIn ? path({}) + getUrlParams(pageable) : null),
    { focusThrottleInterval: minute },
  ),
  SEARCH_INSURANCES: read(
    'GET 1.0/insurance/:searchText',
    (path, pageable: MaybePageable, signedIn: boolean, searchText?: string) =>
      signedIn && searchText ? path({ searchText }) + getUrlParams(pageable) : null,
    { focusThrottleInterval: minute },
  ),
  USER_INVOICES: read('GET 1.0/invoice', (_path, pageable: MaybePageable, signedIn: boolean, filter?: InvoiceFilter) =>
    signedIn ? getInvoiceUrl(filter) + getUrlParams(pageable) : null,
  ),
  USER_INVOICE_DETAIL: read('GET 1.0/invoice/:invoiceCode/pdf', (path, signedIn: boolean, invoiceCode?: string) =>
    signedIn && invoiceCode ? path({ invoiceCode }) : null,
  ),
  USER_VOUCHERS: read('GET 1.0/voucher', (_path, pageable: MaybePageable, signedIn: boolean, flag: VoucherFlag) =>
    signedIn ? getVoucherUrl(flag) + getUrlParams(pageable) : null,
  ),
  USER_DELIVERY_NOTES: read('GET 1.0/delivery', (path, pageable: MaybePageable, signedIn: boolean) =>
    signedIn ? path({}) + getUrlParams(pageable) : null,
  ),
  USER_DELIVERY_SEARCH_NOTES: read(
    'GET 1.0/delivery/:searchText',
    (path, pageable: MaybePageable, signedIn: boolean, searchText: string) =>
      signedIn ? path({ searchText }) + getUrlParams(pageable) : null,
  ),

  PRODUCTS: read(
    'GET 1.2/products/:productId',
    (path, productId: MaybeId) => (productId ? path({ productId }) : null),
    {
      focusThrottleInterval: 30 * second,
      dedupingInterval: 15 * second,
      refreshInterval: minute,
    },
  ),
  ALTERNATIVE_PRODUCTS: read(
    'GET 1.0/products/:productId/alternatives',
    (path, productId: MaybeId) => (productId ? path({ productId }) : null),
    { focusThrottleInterval: 5 * minute },
  ),
  PRODUCTS_AVAILABILITY: read(
    'GET 1.0/products/:productId/availability',
    (path, productId: MaybeId) => (productId ? path({ productId }) : null),
    { focusThrottleInterval: minute },
  ),
  PRODUCTS_PRICE_HISTORY: read(
    'GET 1.0/products/:productId/priceHistory',
    (path, productId: MaybeId) => (productId ? path({ productId }) : null),
    { focusThrottleInterval: minute },
  ),
  PRODUCTS_FEATURE_COMPARE: read(
    'GET 1.0/products/:productId/featureComparison',
    (path, productId: MaybeId) => (productId ? path({ productId }) : null),
    { focusThrottleInterval: minute },
  ),
  RELATED_PRODUCTS: read(
    'GET 1.0/products/:productId/recommended/related',
    (path, productId: MaybeId) => (productId ? path({ productId }) : null),
    { focusThrottleInterval: minute },
  ),
  RELATED_AUTO_PRODUCTS: read(
    'GET 1.0/products/:productId/recommended/relatedAutoImported',
    (path, productId: MaybeId) => (productId ? path({ productId }) : null),
    { focusThrottleInterval: minute },
  ),
  RELATED_DOCUMENT_GROUP_PRODUCTS: read(
    'GET 1.0/products/related/:groupId',
    (path, groupId: MaybeId) => (groupId ? path({ groupId }) : null),
    { focusThrottleInterval: 5 * minute },
  ),
  PRODUCT_REVIEWS: read(
    'GET 1.0/products/:productId/review',
    (path, productId: MaybeId, pageable?: Pageable, order?: SortOrder) =>
      productId ? path({ productId }) + getUrlParams(pageable, order) : null,
  ),
  CATEGORIES: read(
    'GET 1.0/categories/children/:categoryId',
    (path, categoryId: MaybeId) => (categoryId ? path({ categoryId }) : null),
    { focusThrottleInterval: 10 * minute },
  ),
  CATEGORIES_SALES: read('GET 1.0/categories/sales', (path) => path({}), { focusThrottleInterval: 10 * minute }),
  RED_MENU: read('GET 1.0/categories/red-menu-tree', (path) => path({}), { focusThrottleInterval: 5 * minute }),
  /** This one and the three that follow are sent as POST with the selected filters in the body. */
  PRODUCTS_IN_CATEGORY: read(
    'POST 1.2/categories/:categoryId/products',
    (path, categoryId: MaybeId, page: number, pageSize: number, direction: SortDirection, sort: string) =>
      categoryId ? path({ categoryId }) + getUrlParams({ page, pageSize }, { sort, direction }) : null,
    { focusThrottleInterval: 5 * minute },
  ),
  CATEGORY_FILTERS: read(
    'POST 1.3/categories/:categoryId/filters',
    (path, categoryId: MaybeId) => (categoryId ? path({ categoryId }) : null),
    { focusThrottleInterval: 5 * minute },
  ),
  CATEGORY_SALES_FILTERS: read(
    'POST 1.0/stickers/:stickerId/filters',
    (path, stickerId: MaybeId) => (stickerId ? path({ stickerId }) : null),
    { focusThrottleInterval: 5 * minute },
  ),
  CATEGORY_SALES_PRODUCTS: read(
    'POST 1.0/stickers/:stickerId/products',
    (path, stickerId: MaybeId, page: number, pageSize: number, direction: SortDirection, sort: string) =>
      stickerId ? path({ stickerId }) + getUrlParams({ page, pageSize }, { sort, direction }) : null,
    { focusThrottleInterval: 5 * minute },
  ),
  /** Sent as POST with the query in the body, like the search for categories. */
  SEARCH_PRODUCTS: read(
    'POST 1.1/search/products',
    (path, query: string | undefined, pageable?: Pageable, order?: SortOrder) =>
      query && query.length >= 2 ? path({}) + getUrlParams(pageable, order) : null,
    { focusThrottleInterval: minute },
  ),
  SEARCH_CATEGORY: read('POST 1.1/search/categories', (path, query?: string) => (query ? path({}) : null), {
    focusThrottleInterval: 5 * minute,
  }),
  OFFICE: read('GET 1.0/shops', (path) => path({}), { focusThrottleInterval: minute }),
  OFFICE_DETAIL: read('GET 1.0/shops/:shopId', (path, shopId: Id) => path({ shopId }), {
    focusThrottleInterval: minute,
  }),

  CART: read('GET 1.2/cart', (path) => path({}), {
    focusThrottleInterval: 10 * second,
    dedupingInterval: 5 * second,
    refreshInterval: 15 * second,
  }),
  HOMEPAGE: read('GET 1.1/products/homepage', (path) => path({}), { revalidateOnFocus: false }),
  HOMEPAGE_ACTION_OFFER_CAROUSEL: read(
    'GET 1.0/timeLimitedOffers/banners',
    (path, offersDisabled?: boolean | number | string | null) =>
      offersDisabled ? null : `${path({})}?showB2BOffers=true`,
    { dedupingInterval: minute, focusThrottleInterval: 5 * minute },
  ),
  BANNERS: read('GET 1.0/banners', (path) => path({}), { focusThrottleInterval: 10 * minute }),
  ARTICLES: read('GET 1.0/articles/:articleId', (path, articleId: Id) => path({ articleId }), {
    focusThrottleInterval: minute,
  }),
  PLIM: read('GET 1.0/articles/plim', (path, pageable?: Pageable) => path({}) + getUrlParams(pageable), {
    focusThrottleInterval: minute,
  }),
  PLIM_TAG: read(
    'GET 1.0/articles/plim/:tag/tag',
    (path, tag: string, pageable?: Pageable) => path({ tag }) + getUrlParams(pageable),
    { focusThrottleInterval: minute },
  ),
  PLIM_SUBCATEGORY: read(
    'GET 1.0/articles/plim/:subCategory/:category',
    (path, subCategory: string, category: string, pageable?: Pageable) =>
      path({ subCategory, category }) + getUrlParams(pageable),
    { focusThrottleInterval: minute },
  ),
  PLIM_MENU: read('GET 1.0/plim/menu', (path) => path({}), { focusThrottleInterval: minute }),
  PRODUCT_DETAIL_DISCUSSION: read(
    'GET 1.0/discussion/:subjectId',
    (path, pageable: MaybePageable, subjectId: Id) => path({ subjectId }) + getUrlParams(pageable),
    { focusThrottleInterval: minute },
  ),
  DISCUSSION_CONTRIBUTIONS: read(
    'GET 1.0/discussion/contributions/',
    (path, pageable: MaybePageable, order: SortDirection = 'ASC') => path({}) + getUrlParams(pageable) + order,
    { focusThrottleInterval: minute },
  ),
  DISCUSSION_THREAD: read('GET 1.1/discussion/thread/:threadId', (path, threadId: Id) => path({ threadId }), {
    focusThrottleInterval: minute,
  }),
  WEB_CONFIG: read('GET 1.0/configuration', (path) => path({}), {
    focusThrottleInterval: minute,
    dedupingInterval: 30 * second,
    refreshInterval: 2 * minute,
  }),
  TEST_CASES: read('GET 1.0/debug/test-cases/products', (path) => path({})),
  TEST_CASES_PRODUCTS: read(
    'GET 1.0/debug/test-cases/products/:testCaseId',
    (path, testCaseId: MaybeId) => (testCaseId ? `${path({ testCaseId })}?count=5` : null),
    { focusThrottleInterval: 10 * minute },
  ),
}
