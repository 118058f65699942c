import { REQUEST_API } from './REQUEST_API'

it('fills one segment of a path with an id, whatever it contains', () => {
  expect(REQUEST_API.ADD_TO_USER_LIST('a/b?c#d')).toEqual({ method: 'POST', url: 'user/list/a%2Fb%3Fc%23d/product' })
})

it('sends an e-mail address as one value', () => {
  expect(REQUEST_API.CHECK_REGISTRATION_EMAIL('jana+ryx&co@ryxshop.test').url).toBe(
    'user/check-registration-email?email=jana%2Bryx%26co%40ryxshop.test',
  )
})

it('sends nothing of a cart line but what changes it', () => {
  const line = { productId: 'p1', count: 0, name: 'Myš' }
  const { data } = REQUEST_API.UPDATE_CART([line, { productId: 'p2', count: 3, dependentStockItemIds: ['s1'] }])
  expect(JSON.parse(JSON.stringify(data))).toEqual([
    { productId: 'p1', count: 0 },
    { productId: 'p2', count: 3, dependentStockItemIds: ['s1'] },
  ])
})

it.each([
  { typed: '12 500', sent: 12500 },
  { typed: '1\u00a0999.5', sent: 1999.5 },
  { typed: 300, sent: 300 },
])('watches the price $typed as a number', ({ typed, sent }) => {
  const form = { NOTE: '', PERIOD: 'ONE_TIME', PRICE: typed, BALANCE: 'PRICE_FALL' } as const
  expect(REQUEST_API.CREATE_PRICE_WATCHDOG('p1', form).data).toEqual({
    note: '',
    watcherPeriod: 'ONE_TIME',
    priceComparison: sent,
    watcherType: 'PRICE_FALL',
  })
})

it('watches the availability with an empty note when there is none', () => {
  expect(REQUEST_API.CREATE_AVAILABILITY_WATCHDOG('p1').data).toEqual({ note: '' })
})
