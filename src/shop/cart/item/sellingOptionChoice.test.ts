import { getOptionRows } from './sellingOptionChoice'

const price = (full: number, priceInPoints = 0) => ({
  fullPriceInclVat: full,
  fullPriceExclVat: full / 1.21,
  priceInMoneyInclVat: full * 0.8,
  priceInMoneyExclVat: 0,
  priceInPoints,
})
const option = (id: string, more?: object) => ({ id, label: id, chosen: false, chosenReducedMode: false, ...more })

it.each([
  { canSpendPoints: true, withPoints: ['cheap-with-points', 'dear-with-points'] },
  { canSpendPoints: false, withPoints: ['dear-with-points'] },
])('offers free ways first, then money, then $withPoints', ({ canSpendPoints, withPoints }) => {
  const options = [
    option('dear', { price: price(900, 90), chosen: true, chosenReducedMode: true }),
    option('cheap', { price: price(100, 10) }),
    option('money', { price: price(500) }),
    option('free', { price: price(0, 5) }),
    option('none'),
  ]
  const rows = getOptionRows(options, canSpendPoints)
  expect(rows.map(({ id }) => id)).toEqual(['free', 'none', 'cheap', 'money', 'dear', ...withPoints])
})
