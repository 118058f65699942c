import type { Middleware } from 'swr'
import { TimeUtils } from '@/core/TimeUtils'
import { composePath, getPath, getVersion, type PathParams } from './composePath'
import { getUrlParams, type Pageable, type SortDirection, type SortOrder } from './paging'
import type { AnswerOf, Endpoint } from './records/contract'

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
  /** The contract's name of the read, by which `reread` finds it with any arguments. */
  endpoint: Endpoint
  version: string
  /** Everybody may read it, so it stays when a customer signs out. */
  isForAll?: boolean
  /** Gives null while the read must not run. */
  url: (...args: Args) => string | null
  options?: CachedApiOptions
  fetcherConfig?: FetcherConfig<NoInfer<Args>, NoInfer<Answer>>
  /** The usual fetcher lets every page go first. */
  isInBackground?: boolean
  /** Never set: it carries the type of the answer to the read hooks. */
  readonly answer?: Answer
}

/** Keeps the hooks from taking a read whose question stands in the body before somebody adds a fetcher that sends it. */
type FetcherIsMissing<Key extends Endpoint> = Key extends `POST ${string}` ? { fetcherConfig?: 'missing' } : unknown

type Id = string | number
type MaybeId = Id | null | undefined
type MaybePageable = Pageable | undefined
type PathBuilder<Key extends Endpoint> = (params: PathParams<Key>) => string

const { second, minute } = TimeUtils

/**
 * The version comes from the endpoint; `url` receives the builder of the endpoint's path before its own arguments. The
 * answer counts as the customer's, and is forgotten at a sign-out.
 */
const read = <Key extends Endpoint, Args extends unknown[]>(
  endpoint: Key,
  url: (path: PathBuilder<Key>, ...args: Args) => string | null,
  options?: CachedApiOptions,
): Omit<CachedApiDef<Args, AnswerOf<Key>>, 'fetcherConfig'> & FetcherIsMissing<Key> => ({
  endpoint,
  version: getVersion(endpoint),
  url: (...args) => url((params) => composePath(endpoint, params), ...args),
  ...(options && { options }),
})

/** The same for what everybody may read: it outlasts a sign-out. */
const readForAll: typeof read = (endpoint, url, options) => ({ ...read(endpoint, url, options), isForAll: true })

/** The same read for parts that are always there: no customer waits for them. */
export const inBackground = <Definition extends Pick<CachedApiDef, 'isInBackground'>>(
  definition: Definition,
): Definition => ({ ...definition, isInBackground: true })

type PlainEndpoint = Exclude<Endpoint, `${string}:${string}`>
type EndpointWithId = Exclude<Endpoint, PlainEndpoint | `${string}:${string}:${string}`>

const readPlain = <Key extends PlainEndpoint>(endpoint: Key, options?: CachedApiOptions) =>
  readForAll(endpoint, () => getPath(endpoint), options)

const readOfCustomer = <Key extends PlainEndpoint>(endpoint: Key, options?: CachedApiOptions) =>
  read(endpoint, (_path, signedIn: boolean) => (signedIn ? getPath(endpoint) : null), options)

const readPagesOfCustomer = <Key extends PlainEndpoint>(endpoint: Key, options?: CachedApiOptions) =>
  read(
    endpoint,
    (_path, pageable: MaybePageable, signedIn: boolean) =>
      signedIn ? getPath(endpoint) + getUrlParams(pageable) : null,
    options,
  )

const readById = <Key extends EndpointWithId>(endpoint: Key, options?: CachedApiOptions) =>
  readForAll(endpoint, (_path, id: MaybeId) => (id ? getPath(endpoint, id) : null), options)

const INVOICE_URLS = {
  ALL: 'invoice',
  UNPAID: 'invoice/unpaid',
  AFTER_DUE_DATE: 'invoice/afterDueDate',
} as const
export type InvoiceFilter = keyof typeof INVOICE_URLS
export const getInvoiceUrl = (filter: InvoiceFilter = 'ALL') => INVOICE_URLS[filter]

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

export type SelectedComplaintsHeaderFilter =
  'rma' | 'rma/cancelled' | 'rma/sent-to-service' | 'rma/new' | 'rma/finished'

export const CACHED_API = {
  USER: readOfCustomer('GET 1.0/user/data', {
    focusThrottleInterval: 15 * second,
    dedupingInterval: 10 * second,
    refreshInterval: 5 * minute,
  }),
  USER_ADDRESS: readOfCustomer('GET 1.0/user/deliveryAddresses', { focusThrottleInterval: minute }),
  MARKETINGCOMMUNICATION: readOfCustomer('GET 1.0/user/marketing-settings', { focusThrottleInterval: minute }),
  NOTIFICATIONS: readOfCustomer('GET 1.0/notifications/web', { focusThrottleInterval: minute }),
  FAVORITES: read(
    'GET 1.0/user/favoriteProducts',
    (path, signedIn: boolean, pageable?: Pageable) => (signedIn ? path({}) + getUrlParams(pageable) : null),
    { focusThrottleInterval: minute },
  ),
  FAVORITES_LIST: readPagesOfCustomer('GET 1.0/user/favoriteProducts/list', { focusThrottleInterval: minute }),
  USER_COMPARE: readOfCustomer('GET 1.0/user/comparison', {
    focusThrottleInterval: 10 * second,
    dedupingInterval: 5 * second,
    refreshInterval: 2 * minute,
  }),
  USER_COMPARE_PARAMS: readOfCustomer('GET 1.0/user/comparison/parameters', { focusThrottleInterval: 5 * minute }),
  USER_PRODUCT_LISTS: readOfCustomer('GET 1.0/user/list', { focusThrottleInterval: 5 * minute }),
  USER_PRODUCT_LIST_DETAIL: read('GET 1.1/user/list/:listId', (path, signedIn: boolean, listId: Id) =>
    signedIn ? path({ listId }) : null,
  ),
  WATCHDOG: readOfCustomer('GET 1.0/watchdogs', { focusThrottleInterval: 0 }),
  BONUSCLUB: readPagesOfCustomer('GET 1.0/user/bonusClub', { focusThrottleInterval: 5 * minute }),
  REVIEWS: readPagesOfCustomer('GET 1.0/user/review', { focusThrottleInterval: 10 * minute }),
  REVIEW_DETAIL: read(
    'GET 1.0/review/:reviewId',
    (path, signedIn: boolean, reviewId: Id) => (signedIn ? path({ reviewId }) : null),
    { focusThrottleInterval: 10 * minute },
  ),
  LAST_VISITED_PRODUCTS: readPagesOfCustomer('GET 1.0/products/last-visited-products', {
    focusThrottleInterval: minute,
    dedupingInterval: 5 * second,
  }),
  LAST_VISITED_PRODUCTS_TECH_QUESTIONS: readOfCustomer('GET 1.0/technical-questions/last-visited-products', {
    focusThrottleInterval: 5 * minute,
  }),
  LAST_BOUGHT_PRODUCTS_TECH_QUESTIONS: readOfCustomer('GET 1.0/technical-questions/last-bought-products', {
    focusThrottleInterval: 5 * minute,
  }),
  /** Sent as POST with the query in the body, like the two that follow. */
  SEARCH_TECH_PRODUCTS: read('POST 1.0/technical-questions/suggestion', (path, query: string) =>
    query ? path({}) : null,
  ),
  SEARCH_TECH_REVIEWS: read('POST 1.0/technical-questions/search/review', (path, query: string, _productId: string) =>
    query ? path({}) : null,
  ),
  SEARCH_TECH_DISCUSSIONS: read(
    'POST 1.0/technical-questions/search/discussion',
    (path, query: string, _productId: string) => (query ? path({}) : null),
  ),

  ORDERS: readPagesOfCustomer('GET 1.1/user/orders', { dedupingInterval: 10 * second, refreshInterval: 15 * second }),
  ORDERS_OPEN: readPagesOfCustomer('GET 1.1/user/orders/open', {
    dedupingInterval: 10 * second,
    refreshInterval: 15 * second,
  }),
  ORDERS_CLOSED: readPagesOfCustomer('GET 1.1/user/orders/closed', { focusThrottleInterval: 15 * second }),
  ORDERS_CANCELLED: readPagesOfCustomer('GET 1.1/user/orders/cancelled', { focusThrottleInterval: 15 * second }),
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
  COMPLAINT: readOfCustomer('GET 1.0/rma', { focusThrottleInterval: minute }),
  COMPLAINTS: read(
    'GET 1.0/rma',
    (_path, pageable: MaybePageable, signedIn: boolean, listPath: SelectedComplaintsHeaderFilter) =>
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
  INSURANCES: readPagesOfCustomer('GET 1.0/insurance', { focusThrottleInterval: minute }),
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
  USER_DELIVERY_NOTES: readPagesOfCustomer('GET 1.0/delivery'),
  USER_DELIVERY_SEARCH_NOTES: read(
    'GET 1.0/delivery/:searchText',
    (path, pageable: MaybePageable, signedIn: boolean, searchText: string) =>
      signedIn ? path({ searchText }) + getUrlParams(pageable) : null,
  ),

  PRODUCTS: readById('GET 1.2/products/:productId', {
    focusThrottleInterval: 30 * second,
    dedupingInterval: 15 * second,
    refreshInterval: minute,
  }),
  ALTERNATIVE_PRODUCTS: readById('GET 1.0/products/:productId/alternatives', { focusThrottleInterval: 5 * minute }),
  PRODUCTS_AVAILABILITY: readById('GET 1.0/products/:productId/availability', { focusThrottleInterval: minute }),
  PRODUCTS_PRICE_HISTORY: readById('GET 1.0/products/:productId/priceHistory', { focusThrottleInterval: minute }),
  PRODUCTS_FEATURE_COMPARE: readById('GET 1.0/products/:productId/featureComparison', {
    focusThrottleInterval: minute,
  }),
  RELATED_PRODUCTS: readById('GET 1.0/products/:productId/recommended/related', { focusThrottleInterval: minute }),
  RELATED_AUTO_PRODUCTS: readById('GET 1.0/products/:productId/recommended/relatedAutoImported', {
    focusThrottleInterval: minute,
  }),
  RELATED_DOCUMENT_GROUP_PRODUCTS: readById('GET 1.0/products/related/:groupId', { focusThrottleInterval: 5 * minute }),
  PRODUCT_REVIEWS: readForAll(
    'GET 1.0/products/:productId/review',
    (path, productId: MaybeId, pageable?: Pageable, order?: SortOrder) =>
      productId ? path({ productId }) + getUrlParams(pageable, order) : null,
  ),
  CATEGORIES: readById('GET 1.0/categories/children/:categoryId', { focusThrottleInterval: 10 * minute }),
  CATEGORIES_SALES: readPlain('GET 1.0/categories/sales', { focusThrottleInterval: 10 * minute }),
  RED_MENU: readPlain('GET 1.0/categories/red-menu-tree', { focusThrottleInterval: 5 * minute }),
  /** This one and the three that follow are sent as POST with the selected filters in the body. */
  PRODUCTS_IN_CATEGORY: readForAll(
    'POST 1.2/categories/:categoryId/products',
    (path, categoryId: MaybeId, page: number, pageSize: number, direction: SortDirection, sort: string) =>
      categoryId ? path({ categoryId }) + getUrlParams({ page, pageSize }, { sort, direction }) : null,
    { focusThrottleInterval: 5 * minute },
  ),
  CATEGORY_FILTERS: readById('POST 1.3/categories/:categoryId/filters', { focusThrottleInterval: 5 * minute }),
  CATEGORY_SALES_FILTERS: readById('POST 1.0/stickers/:stickerId/filters', { focusThrottleInterval: 5 * minute }),
  CATEGORY_SALES_PRODUCTS: readForAll(
    'POST 1.0/stickers/:stickerId/products',
    (path, stickerId: MaybeId, page: number, pageSize: number, direction: SortDirection, sort: string) =>
      stickerId ? path({ stickerId }) + getUrlParams({ page, pageSize }, { sort, direction }) : null,
    { focusThrottleInterval: 5 * minute },
  ),
  /** Sent as POST with the query in the body, like the search for categories. */
  SEARCH_PRODUCTS: readForAll(
    'POST 1.1/search/products',
    (path, query: string | undefined, pageable?: Pageable, order?: SortOrder) =>
      query && query.length >= 2 ? path({}) + getUrlParams(pageable, order) : null,
    { focusThrottleInterval: minute },
  ),
  SEARCH_CATEGORY: readForAll('POST 1.1/search/categories', (path, query?: string) => (query ? path({}) : null), {
    focusThrottleInterval: 5 * minute,
  }),
  OFFICE: readPlain('GET 1.0/shops', { focusThrottleInterval: minute }),
  OFFICE_DETAIL: readForAll('GET 1.0/shops/:shopId', (path, shopId: Id) => path({ shopId }), {
    focusThrottleInterval: minute,
  }),

  CART: read('GET 1.2/cart', (path) => path({}), {
    focusThrottleInterval: 10 * second,
    dedupingInterval: 5 * second,
    refreshInterval: 15 * second,
  }),
  HOMEPAGE: readPlain('GET 1.1/products/homepage', { revalidateOnFocus: false }),
  HOMEPAGE_ACTION_OFFER_CAROUSEL: readForAll(
    'GET 1.0/timeLimitedOffers/banners',
    (path, offersDisabled?: boolean | number | string | null) =>
      offersDisabled ? null : `${path({})}?showB2BOffers=true`,
    { dedupingInterval: minute, focusThrottleInterval: 5 * minute },
  ),
  BANNERS: readPlain('GET 1.0/banners', { focusThrottleInterval: 10 * minute }),
  ARTICLES: readForAll('GET 1.0/articles/:articleId', (path, articleId: Id) => path({ articleId }), {
    focusThrottleInterval: minute,
  }),
  PLIM: readForAll('GET 1.0/articles/plim', (path, pageable?: Pageable) => path({}) + getUrlParams(pageable), {
    focusThrottleInterval: minute,
  }),
  PLIM_TAG: readForAll(
    'GET 1.0/articles/plim/:tag/tag',
    (path, tag: string, pageable?: Pageable) => path({ tag }) + getUrlParams(pageable),
    { focusThrottleInterval: minute },
  ),
  PLIM_SUBCATEGORY: readForAll(
    'GET 1.0/articles/plim/:subCategory/:category',
    (path, subCategory: string, category: string, pageable?: Pageable) =>
      path({ subCategory, category }) + getUrlParams(pageable),
    { focusThrottleInterval: minute },
  ),
  PLIM_MENU: readPlain('GET 1.0/plim/menu', { focusThrottleInterval: minute }),
  PRODUCT_DETAIL_DISCUSSION: readForAll(
    'GET 1.0/discussion/:subjectId',
    (path, pageable: MaybePageable, subjectId: Id) => path({ subjectId }) + getUrlParams(pageable),
    { focusThrottleInterval: minute },
  ),
  DISCUSSION_CONTRIBUTIONS: read(
    'GET 1.0/discussion/contributions/',
    (path, pageable: MaybePageable, order: SortDirection = 'ASC') => path({}) + getUrlParams(pageable) + order,
    { focusThrottleInterval: minute },
  ),
  DISCUSSION_THREAD: readForAll('GET 1.1/discussion/thread/:threadId', (path, threadId: Id) => path({ threadId }), {
    focusThrottleInterval: minute,
  }),
  WEB_CONFIG: inBackground(
    readPlain('GET 1.0/configuration', {
      focusThrottleInterval: minute,
      dedupingInterval: 30 * second,
      refreshInterval: 2 * minute,
    }),
  ),
  TEST_CASES: readPlain('GET 1.0/debug/test-cases/products'),
  TEST_CASES_PRODUCTS: readForAll(
    'GET 1.0/debug/test-cases/products/:testCaseId',
    (path, testCaseId: MaybeId) => (testCaseId ? `${path({ testCaseId })}?count=5` : null),
    { focusThrottleInterval: 10 * minute },
  ),
}
