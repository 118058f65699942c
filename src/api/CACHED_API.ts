import type { Middleware } from 'swr'
import { TimeUtils } from '@/core/TimeUtils'
import { composePath, getPath, getVersion, type PathParams } from './composePath'
import { getUrlParams, type Pageable, type SortDirection, type SortOrder } from './paging'
import type { SelectedFilter } from './records/category'
import type { AnswerOf, BodyOf, Endpoint } from './records/contract'

/** The full address, and the body of a read that has one. */
export type CacheKey = string | readonly [url: string, body: object]

/** Durations in milliseconds. */
export type CachedApiOptions = {
  dedupingInterval?: number
  focusThrottleInterval?: number
  refreshInterval?: number
  revalidateOnFocus?: boolean
  /** False: a page that opens does not read again what is known. For a read that the application repeats all the time. */
  revalidateIfStale?: boolean
  use?: Middleware[]
  /** Endless lists only: how many pages are asked for at first. */
  initialSize?: number
}

export type CachedApiDef<Args extends unknown[] = never, Answer = unknown> = {
  /** The contract's name of the read, by which `reread` finds it with any arguments. */
  endpoint: Endpoint
  version: string
  /** Everybody may read the answer, so it stays when a customer signs out. */
  isForAll?: boolean
  /** Gives null while the read must not run. */
  url: (...args: Args) => string | null
  /** Only for a read that is sent as POST. */
  body?: (...args: Args) => object | undefined
  options?: CachedApiOptions
  /** Replaces the usual fetcher. */
  fetcherConfig?: { fetcher: (url: string) => Promise<NoInfer<Answer> | undefined> }
  /** No page waits for it: the usual fetcher sends it when no other request is in line. */
  isInBackground?: boolean
  /** Never set: it carries the type of the answer to the read hooks. */
  readonly answer?: Answer
}

type Id = string | number
type MaybeId = Id | null | undefined
type MaybePageable = Pageable | undefined
type Build<Key extends Endpoint, Args extends unknown[], Result> = (
  path: (params: PathParams<Key>) => string,
  ...args: Args
) => Result | null

const { second, minute } = TimeUtils

/**
 * Defines a read whose answer is the customer's, so it is forgotten at a sign-out. `url` is given the function that builds
 * the endpoint's path, then the arguments of the read, the paging first.
 */
const read = <Key extends Endpoint, Args extends unknown[]>(
  endpoint: Key,
  url: Build<Key, Args, string>,
  options?: CachedApiOptions,
): CachedApiDef<Args, AnswerOf<Key>> => ({
  endpoint,
  version: getVersion(endpoint),
  url: (...args) => url((params) => composePath(endpoint, params), ...args),
  ...(options && { options }),
})

/** A read whose question stands in the body: it is sent as POST. */
const ask = <Key extends Endpoint, Args extends unknown[]>(
  endpoint: Key,
  question: Build<Key, Args, [url: string, body: BodyOf<Key> & object]>,
  options?: CachedApiOptions,
): CachedApiDef<Args, AnswerOf<Key>> => ({
  ...read(endpoint, (path, ...args: Args) => question(path, ...args)?.[0] ?? null, options),
  body: (...args) => question((params) => composePath(endpoint, params), ...args)?.[1],
})

/** Marks a read that is open to everybody, so its answer outlasts a sign-out. */
const forAll = <Definition extends Pick<CachedApiDef, 'isForAll'>>(definition: Definition): Definition => ({
  ...definition,
  isForAll: true,
})

const readForAll: typeof read = (...definition) => forAll(read(...definition))

/** The same read for parts that are on every page, such as the header: no customer waits for them. */
export const inBackground = <Definition extends Pick<CachedApiDef, 'isInBackground'>>(
  definition: Definition,
): Definition => ({ ...definition, isInBackground: true })

type PlainEndpoint = Exclude<Endpoint, `${string}:${string}`>
type EndpointWithId = Exclude<Endpoint, PlainEndpoint | `${string}:${string}:${string}`>

const readPlain = <Key extends PlainEndpoint>(endpoint: Key, options?: CachedApiOptions) =>
  readForAll(endpoint, () => getPath(endpoint), options)

/** A read for signed-in customers only: its argument tells whether somebody is signed in. */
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

type FilteredEndpoint = Extract<EndpointWithId, `POST ${string}/${'products' | 'filters'}`>

/** Reads the products of a category or a sale under the selected filters. */
const askForProducts = <Key extends FilteredEndpoint>(endpoint: Key, options?: CachedApiOptions) =>
  forAll(
    ask(
      endpoint,
      (_path, pageable: Pageable, id: MaybeId, order: SortOrder, selectedFilters: SelectedFilter[]) =>
        id ? [getPath(endpoint, id) + getUrlParams(pageable, order), { selectedFilters }] : null,
      options,
    ),
  )

const askForFilters = <Key extends FilteredEndpoint>(endpoint: Key) =>
  forAll(
    ask(endpoint, (_path, id: MaybeId, selectedFilters: SelectedFilter[]) =>
      id ? [getPath(endpoint, id), { selectedFilters }] : null,
    ),
  )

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
  FAVORITES: readOfCustomer('GET 1.0/user/favoriteProducts', { focusThrottleInterval: minute }),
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
  // Each look at a product changes this list.
  LAST_VISITED_PRODUCTS_TECH_QUESTIONS: readOfCustomer('GET 1.0/technical-questions/last-visited-products', {
    focusThrottleInterval: 0,
    dedupingInterval: 0,
  }),
  LAST_BOUGHT_PRODUCTS_TECH_QUESTIONS: readOfCustomer('GET 1.0/technical-questions/last-bought-products', {
    focusThrottleInterval: 5 * minute,
  }),
  SEARCH_TECH_PRODUCTS: ask('POST 1.0/technical-questions/suggestion', (path, query: string) =>
    query ? [path({}), { query }] : null,
  ),
  SEARCH_TECH_REVIEWS: ask('POST 1.0/technical-questions/search/review', (path, query: string, stockItemId: string) =>
    query ? [path({}), { query, stockItemId }] : null,
  ),
  SEARCH_TECH_DISCUSSIONS: ask(
    'POST 1.0/technical-questions/search/discussion',
    (path, query: string, stockItemId: string) => (query ? [path({}), { query, stockItemId }] : null),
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
  COMPLAINABLE_PRODUCTS: ask(
    'POST 1.1/rma/products',
    (path, pageable: MaybePageable, signedIn: boolean, query: string) =>
      signedIn ? [path({}) + getUrlParams(pageable), { query }] : null,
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
  /** Unused so far. */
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
    (path, pageable: MaybePageable, productId: MaybeId, order?: SortOrder) =>
      productId ? path({ productId }) + getUrlParams(pageable, order) : null,
  ),
  CATEGORIES: readById('GET 1.0/categories/children/:categoryId', { focusThrottleInterval: 10 * minute }),
  CATEGORIES_SALES: readPlain('GET 1.0/categories/sales', { focusThrottleInterval: 10 * minute }),
  RED_MENU: readPlain('GET 1.0/categories/red-menu-tree', { focusThrottleInterval: 5 * minute }),
  // A customer who comes back from a product must find the list as it was.
  PRODUCTS_IN_CATEGORY: askForProducts('POST 1.2/categories/:categoryId/products', { revalidateOnFocus: false }),
  CATEGORY_SALES_PRODUCTS: askForProducts('POST 1.0/stickers/:stickerId/products', {
    focusThrottleInterval: 5 * minute,
  }),
  CATEGORY_FILTERS: askForFilters('POST 1.3/categories/:categoryId/filters'),
  CATEGORY_SALES_FILTERS: askForFilters('POST 1.0/stickers/:stickerId/filters'),
  SEARCH_PRODUCTS: forAll(
    ask(
      'POST 1.1/search/products',
      (path, pageable: MaybePageable, query: string, order?: SortOrder) =>
        query.length >= 2 ? [path({}) + getUrlParams(pageable, order), { query }] : null,
      { focusThrottleInterval: minute },
    ),
  ),
  SEARCH_CATEGORY: forAll(
    ask('POST 1.1/search/categories', (path, query: string) => (query ? [path({}), { query }] : null), {
      focusThrottleInterval: 5 * minute,
    }),
  ),
  OFFICE: readPlain('GET 1.0/shops', { focusThrottleInterval: minute }),
  OFFICE_DETAIL: readForAll('GET 1.0/shops/:shopId', (path, shopId: Id) => path({ shopId }), {
    focusThrottleInterval: minute,
  }),

  CART: read('GET 1.2/cart', (path) => path({}), {
    focusThrottleInterval: 30 * second,
    dedupingInterval: 30 * second,
    refreshInterval: 30 * second,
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
    (path, pageable: MaybePageable, tag: string) => path({ tag }) + getUrlParams(pageable),
    { focusThrottleInterval: minute },
  ),
  PLIM_SUBCATEGORY: readForAll(
    'GET 1.0/articles/plim/:subCategory/:category',
    (path, pageable: MaybePageable, subCategory: string, category: string) =>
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
      revalidateIfStale: false,
    }),
  ),
  TEST_CASES: readPlain('GET 1.0/debug/test-cases/products'),
  TEST_CASES_PRODUCTS: readForAll(
    'GET 1.0/debug/test-cases/products/:testCaseId',
    (path, testCaseId: MaybeId) => (testCaseId ? `${path({ testCaseId })}?count=5` : null),
    { focusThrottleInterval: 10 * minute },
  ),
}
