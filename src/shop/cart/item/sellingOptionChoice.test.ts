import { getOptionRows } from './sellingOptionChoice'

const price = (full: number, priceInPoints = 0) => ({
  fullPriceInclVat: full,
  fullPriceExclVat: full / 1.21,
  priceInMoneyInclVat: full * 0.8,
  priceInMoneyExclVat: 0,
  priceInPoints,
})
const option = (id: string, more?: object) => ({ id, label: id, chosen: false, chosenReducedMode: false, ...more })

it('offers each way to pay, free ones first and those with points last', () => {
  const rows = getOptionRows([
    option('dear', { price: price(900, 90) }),
    option('cheap', { price: price(100, 10) }),
    option('money', { price: price(500) }),
    option('free', { price: price(0, 5) }),
    option('none'),
  ])
  expect(rows.map(({ id }) => id)).toEqual([
    'free',
    'none',
    'cheap',
    'money',
    'dear',
    'cheap-with-points',
    'dear-with-points',
  ])
})
