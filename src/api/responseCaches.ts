import type { PagedResponse } from './paging'
import type { CartRecord } from './records/cart'
import type { OrderRecord } from './records/order'

export type CachedInfo<Data> = {
  data: Data
  /** Epoch milliseconds. */
  lastCachedTimestamp: number
}

export type OrdersCacheKey = 'all' | 'open' | 'closed' | 'cancelled'

export const ORDERS_BE_INFO = {
  base: { url: 'user/orders', version: '1.1' },
  open: { url: 'user/orders/open', version: '1.1' },
  closed: { url: 'user/orders/closed', version: '1.1' },
  cancelled: { url: 'user/orders/cancelled', version: '1.1' },
} as const

export let cartCachedInfo: CachedInfo<CartRecord> | null = null

/** Grows with every clearing. Note it before the cart is fetched and hand it back with the answer. */
export let cartCacheGeneration = 0

/** An answer that was under way during a clearing may hold the old cart, even another customer's: it is not kept. */
export const setCartCache = (info: CachedInfo<CartRecord>, generation: number) => {
  if (generation === cartCacheGeneration) {
    cartCachedInfo = info
  }
}

export const clearCartCache = () => {
  cartCachedInfo = null
  cartCacheGeneration += 1
}

type OrdersCache = Partial<Record<OrdersCacheKey, CachedInfo<PagedResponse<OrderRecord>>>>

export let ordersCachedInfos: OrdersCache = {}

/** Serves the order lists as `cartCacheGeneration` serves the cart. */
export let ordersCacheGeneration = 0

export const setOrdersCachedInfos = (
  key: OrdersCacheKey,
  info: CachedInfo<PagedResponse<OrderRecord>>,
  generation: number,
) => {
  if (generation === ordersCacheGeneration) {
    ordersCachedInfos[key] = info
  }
}

export const clearOrdersCache = () => {
  ordersCachedInfos = {}
  ordersCacheGeneration += 1
  return ordersCachedInfos
}
