import type { CartRecord } from './records/cart'
import { cartCachedInfo, cartCacheGeneration, clearCartCache, setCartCache } from './responseCaches'

const nothing = { priceInclVat: 0, priceExclVat: 0, currency: { id: 'c', code: 'CZK', symbol: 'Kč' } }
const summary = {
  priceInMoney: nothing,
  priceInPoints: 0,
  fullPrice: nothing,
  withReducedMode: false,
  zero: true,
  fullPriceOrPriceInMoneyAndPoinsIsZero: true,
}
const cart: CartRecord = {
  items: [],
  assemblies: [],
  assemblyServiceCount: 0,
  vanillaAssemblyCount: 0,
  summaryPrice: summary,
  summaryPriceIncludingDiscount: summary,
  summaryPriceIncludingTransportAndDiscount: summary,
}
const info = { data: cart, lastCachedTimestamp: 1 }

it('keeps a cart until it is cleared, and no answer that began before the clearing', () => {
  const generation = cartCacheGeneration
  setCartCache(info, generation)
  expect(cartCachedInfo).toBe(info)

  clearCartCache()
  setCartCache(info, generation)
  expect(cartCachedInfo).toBeNull()
})
