import { getCartPriceOnlyProducts, getPriceAdvanced, getShownPrices, type PriceOptions } from './price'

/** Every space of a price keeps its parts together, except the one after a sign word. */
const withNoBreakSpaces = (text: string) => text.replace(/(?<![+-]) /g, '\u00a0')

it.each<[PriceOptions, string | null]>([
  [{ price: 48750 }, '48 750 Kč'],
  [{ price: 48750.6 }, '48 751 Kč'],
  [{ price: 999 }, '999 Kč'],
  [{ price: 0 }, 'Zdarma'],
  [{}, 'Zdarma'],
  [{ price: Number.NaN }, 'Zdarma'],
  [{ price: 0, zeroResult: 'EMPTY' }, null],
  [{ price: 0, zeroResult: 'NUMBER' }, '0 Kč'],
  [{ zeroResult: 'NUMBER' }, '0 Kč'],
  [{ zeroResult: 'NUMBER', withDefinedPriceOnly: true }, null],
  [{ price: 48750, forcedEmptyZeroResult: true }, null],
  [{ price: 250, withPlusMinus: true, zeroResult: 'NUMBER' }, '+ 250 Kč'],
  [{ price: -48750, withPlusMinus: true }, '- 48 750 Kč'],
  [{ price: 0, withPlusMinus: true, zeroResult: 'NUMBER' }, '0 Kč'],
  [{ price: 48750.25, withRoundedResponse: false }, '48 750,25 Kč'],
  [{ price: 48750, withCurrency: false }, '48 750'],
  [{ price: 48750.6, withSpaces: false }, '48750.6 Kč'],
  [{ price: 12.5, symbol: '€', withRoundedResponse: false }, '12,5 €'],
  [{ price: -2.5 }, '-2 Kč'],
  [{ price: 0.4, zeroResult: 'EMPTY' }, '0.4 Kč'],
  [{ price: -0.5 }, '-0.5 Kč'],
  [{ price: 0.5 }, '1 Kč'],
])('writes %p as %p', (options, text) => {
  expect(getPriceAdvanced(options)).toBe(text && withNoBreakSpaces(text))
})

it.each<[Parameters<typeof getShownPrices>[0], ReturnType<typeof getShownPrices>]>([
  [
    { normalPrice: 1999, actionPrice: 1599 },
    { price: '1 599 Kč', oldPrice: '1 999 Kč', discount: 20 },
  ],
  [
    { normalPrice: 1000, actionPrice: 845 },
    { price: '845 Kč', oldPrice: '1 000 Kč', discount: 15 },
  ],
  [
    { normalPrice: 1000, actionPrice: 999 },
    { price: '999 Kč', oldPrice: '1 000 Kč' },
  ],
  [{ normalPrice: 1000.4, actionPrice: 999.6 }, { price: '1 000 Kč' }],
  [{ normalPrice: 900, actionPrice: 1000 }, { price: '1 000 Kč' }],
  [{ normalPrice: 0, actionPrice: 1000 }, { price: '1 000 Kč' }],
  [{ normalPrice: 1000, actionPrice: 0 }, { price: '1 000 Kč' }],
  [
    { normalPrice: 1000, price: 0 },
    { price: 'Zdarma', oldPrice: '1 000 Kč', discount: 100 },
  ],
  [{ normalPrice: 1000, sellingState: 'ENDED' }, { price: '1 000 Kč' }],
  [{ normalPrice: 0, sellingState: 'ENDED' }, {}],
  [{ normalPrice: 0, sellingState: 'PREORDER' }, {}],
  [{ normalPrice: 0, sellingState: 'PREORDER_KNOWN_PRICE' }, { price: 'Zdarma' }],
  [{ normalPrice: 0, sellingState: 'SALEABLE' }, { price: 'Zdarma' }],
  [{ normalPrice: 0 }, { price: 'Zdarma' }],
  [{}, {}],
])('of %j a customer reads %j', (product, { price, oldPrice, ...rest }) => {
  const expected = {
    ...rest,
    price: price && withNoBreakSpaces(price),
    oldPrice: oldPrice && withNoBreakSpaces(oldPrice),
  }
  expect(getShownPrices(product)).toEqual(expected)
})

it('sums goods with their services, without vouchers', () => {
  const prices = (priceInMoneyInclVat: number) => ({ totalPrice: { priceInMoneyInclVat } })
  const cart = {
    items: [
      { prices: prices(1999.5), hooks: [{ prices: prices(0.3) }, { prices: { reducedPriceMode: false } }] },
      { prices: prices(-200), discount: { nominalValue: 200 } },
    ],
  }
  // @ts-expect-error: the record of the server holds far more than the sum reads
  expect([getCartPriceOnlyProducts(cart), getCartPriceOnlyProducts(cart, true)]).toEqual([1999.8, 2000])
  expect(getCartPriceOnlyProducts(undefined)).toBe(0)
})
