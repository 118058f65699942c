import type { CartRecord } from './records/cart'

type CachedInfo = {
  data: CartRecord
  /** Epoch milliseconds. */
  lastCachedTimestamp: number
}

export let cartCachedInfo: CachedInfo | null = null

/** Grows with every clearing. Note it before the cart is fetched and hand it back with the answer. */
export let cartCacheGeneration = 0

/** An answer that was under way during a clearing may hold the old cart, even another customer's: it is not kept. */
export const setCartCache = (info: CachedInfo, generation: number) => {
  if (generation === cartCacheGeneration) {
    cartCachedInfo = info
  }
}

export const clearCartCache = () => {
  cartCachedInfo = null
  cartCacheGeneration += 1
}
