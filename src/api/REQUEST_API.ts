import { DEFAULT_VERSION } from '@/core/environments'
import { composePath, getVersion, type PathParams } from './composePath'
import { getUrlParams, type Pageable } from './paging'
import type { CartUpdateItem, PriceModeUpdate } from './records/cart'
import type { AnswerOf, BodyOf, Endpoint } from './records/contract'
import type { ConfigurationOption } from './records/productDetail'
import type { ReviewBody, ReviewRecord } from './records/review'
import type { PriceWatchdogForm } from './records/watchdog'

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

export type RequestApiDef<Answer = unknown, Body = unknown> = {
  /** The path after the version, without a leading slash. */
  url: string
  method: Method
  data?: NoInfer<Body>
  /** Absent for `DEFAULT_VERSION`. */
  apiVersion?: string
  headers?: Record<string, string>
  /** True for a read that is sent as POST: its question stands in the body. */
  isRead?: boolean
  /** Milliseconds until the call counts as unanswered; half a minute unless given. */
  timeout?: number
  /** Never set: these carry the types of the answer and of the body to the sender. */
  readonly answer?: Answer
  readonly body?: Body
}

type Id = string | number

const getMethod = (endpoint: Endpoint) => endpoint.slice(0, endpoint.indexOf(' ')) as Method

const request = <Key extends Endpoint>(
  endpoint: Key,
  params: PathParams<Key>,
  data?: BodyOf<Key>,
): RequestApiDef<AnswerOf<Key>, BodyOf<Key>> => {
  const apiVersion = getVersion(endpoint)
  return {
    url: composePath(endpoint, params),
    method: getMethod(endpoint),
    ...(data !== undefined && { data }),
    ...(apiVersion !== DEFAULT_VERSION && { apiVersion }),
  }
}

const question = <Key extends Endpoint>(...call: Parameters<typeof request<Key>>) => ({
  ...request(...call),
  isRead: true,
})

/** Definitions without a body of their own receive it from the caller, who copies the record and adds `data`. */
export const REQUEST_API = {
  USER_LOGIN: () => request('POST 1.0/user/login', {}),
  USER_LOGIN_EXTERNAL: () => request('POST 1.0/user/login/external', {}),
  USER_LOGOUT: () => request('POST 1.0/user/logout', {}),
  USER_REGISTER: () => request('POST 1.0/user/registration', {}),
  CHECK_REGISTRATION_EMAIL: (email: string) => {
    const definition = question('POST 1.0/user/check-registration-email', {})
    return { ...definition, url: `${definition.url}?email=${encodeURIComponent(email)}` }
  },
  USER_CANCEL: () => request('POST 1.0/user/cancellation', {}),
  USER_UPDATE: () => request('PATCH 1.0/user/data', {}),
  CHANGE_AVATAR: () => request('POST 1.0/user/avatar', {}),

  ADD_DELIVERY_ADDRESS: () => request('POST 1.0/user/deliveryAddresses', {}),
  UPDATE_DELIVERY_ADDRESS: () => request('PATCH 1.0/user/deliveryAddresses', {}),
  REMOVE_DELIVERY_ADDRESS: () => request('DELETE 1.0/user/deliveryAddresses', {}),
  /** Unused so far. */
  GET_DELIVERY_ADDRESS: () => request('GET 1.0/user/deliveryAddresses', {}),

  UPDATE_CART: (lines: CartUpdateItem[]) =>
    request(
      'POST 1.0/cart',
      {},
      lines.map(({ count, productId, dependentStockItemIds }) => ({ count, productId, dependentStockItemIds })),
    ),
  PRICE_MODE: (entries: PriceModeUpdate[]) =>
    request(
      'POST 1.0/cart/price-mode',
      {},
      entries.map(({ stockItemId, reducedPrice }) => ({ stockItemId, reducedPrice })),
    ),
  ADD_DISCOUNT: (code: string) => request('POST 1.0/cart/discount', {}, { code }),
  CLEAR_CART: () => request('POST 1.0/cart/clear', {}),
  UPDATE_SELLING_OPTIONS: () => request('POST 1.0/cart/selling-option', {}),

  DELIVERY_TYPES: () => question('POST 1.1/order/deliverytypes', {}),
  PAY_TYPES: (deliveryTypeId: Id) =>
    question('POST 1.0/order/deliverytypes/:deliveryTypeId/paytypes', { deliveryTypeId }),
  PICKUP_POINTS: (pageable: Pageable) => {
    const definition = question('POST 1.0/order/pickuppoints', {})
    return { ...definition, url: definition.url + getUrlParams(pageable) }
  },
  PICKUP_POINTS_SUGGESTION: () => question('POST 1.0/order/pickuppoints/suggest', {}),
  PICKUP_POINTS_COORDS: () => request('GET 1.0/shops/coordinates', {}),
  POST_OFFICES: () => question('POST 1.0/order/postoffices', {}),
  GET_SHOP: (shopId: Id) => request('GET 1.0/shops/:shopId', { shopId }),
  SEND_ORDER: () => request('POST 1.1/order/send', {}),

  CANCEL_ORDER: (orderId: string, reason: string) => request('POST 1.0/order/cancel', {}, { orderId, reason }),
  UPDATE_ORDER: () => request('POST 1.0/order', {}),
  CONTACTLESS_PICK_UP: (pickupHash: string) => request('POST 1.0/order/contactless-pickup', {}, { pickupHash }),
  SEND_COMPLAINT: () => request('POST 1.0/rma', {}),
  INVOICE_PDF: (invoiceCode: string) => request('GET 1.0/invoice/:invoiceCode/pdf', { invoiceCode }),
  DELIVERY_NOTE_PDF: (noteCode: string) => request('GET 1.0/delivery/:noteCode/pdf', { noteCode }),

  UPDATE_FAVORITES: () => request('POST 1.0/user/favoriteProducts', {}),
  DELETE_FAVORITES: (productId: Id) => request('DELETE 1.0/user/favoriteProducts/:productId', { productId }),
  ADD_COMPARE_PRODUCT: (productId: Id) => request('POST 1.0/user/comparison/:productId', { productId }),
  REMOVE_COMPARE_PRODUCT: (productId: Id) => request('DELETE 1.0/user/comparison/:productId', { productId }),
  CREATE_USER_LIST: () => request('POST 1.0/user/list', {}),
  UPDATE_USER_LIST: (listId: Id) => request('PUT 1.0/user/list/:listId', { listId }),
  ADD_TO_USER_LIST: (listId: Id) => request('POST 1.0/user/list/:listId/product', { listId }),
  DELETE_USER_LIST: (listId: Id) => request('DELETE 1.0/user/list/:listId', { listId }),
  CREATE_AVAILABILITY_WATCHDOG: (productId: Id, note?: string) =>
    request('POST 1.0/watchdogs/:productId/availability', { productId }, { note: note ?? '' }),
  CREATE_PRICE_WATCHDOG: (productId: Id, form: PriceWatchdogForm) =>
    request(
      'POST 1.0/watchdogs/:productId/price',
      { productId },
      {
        note: form.NOTE,
        watcherPeriod: form.PERIOD,
        priceComparison: Number(String(form.PRICE).replace(/\s/g, '')),
        watcherType: form.BALANCE,
      },
    ),
  REMOVE_WATCHDOG: (productId: Id) => request('DELETE 1.0/watchdogs/:productId', { productId }),

  CHECK_REVIEW: (productId: Id) => request('GET 1.0/user/review/check/:productId', { productId }),
  CREATE_REVIEW: (productId: Id, review: ReviewBody) =>
    request('POST 1.0/products/:productId/review', { productId }, review),
  UPDATE_REVIEW: (reviewId: Id, review: ReviewRecord) => request('PUT 1.0/review/:reviewId', { reviewId }, review),
  REMOVE_REVIEW: (reviewId: Id) => request('DELETE 1.0/review/:reviewId', { reviewId }),

  /** The subject is a product or an article. */
  CREATE_DISCUSSION: (subjectId: Id) => request('POST 1.0/discussion/thread/:subjectId', { subjectId }),
  COMMENT_IN_DISCUSSION: () => request('POST 1.0/discussion/post', {}),
  EDIT_COMMENT_IN_DISCUSSION: () => request('PUT 1.0/discussion/post', {}),
  DISABLE_COMMENT_IN_DISCUSSION: () => request('POST 1.0/discussion/post/disable', {}),
  REPORT_DISCUSSION: (documentId: Id) => request('POST 1.0/document/:documentId/changerequest', { documentId }),

  CREATE_ASSEMBLY_REQUEST: (
    stockItemId: string,
    contact: { email: string; phone: string },
    selections: ConfigurationOption[],
  ) =>
    request(
      'POST 1.0/products/assembly/request',
      {},
      {
        email: contact.email,
        phone: contact.phone,
        stockItemId,
        parameters: selections.map(({ entityAttributeId, name }) => ({ id: entityAttributeId, value: name })),
      },
    ),
  READ_NOTIFICATIONS: () => request('POST 1.0/notifications/web/read', {}),
}
