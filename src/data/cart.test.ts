import '../../tests/fakeShop'
import { CACHED_API } from '@/api/CACHED_API'
import { defaultFetcher } from '@/api/client'
import { clearCartCache } from '@/api/responseCaches'
import { openFakeShop, pass } from '../../tests/fakeShop'
import { CART_API, CART_IN_BACKGROUND } from './cart'

const SECOND = 1000
const URL = `https://shop.invalid/mobileapi2/${CACHED_API.CART.version}/cart`
const read = () => CART_API.fetcherConfig.fetcher(URL)

beforeEach(() => {
  jest.useFakeTimers()
  clearCartCache()
})
afterEach(() => jest.useRealTimers())

it('asks the shop once for reads within 30 seconds, and again after a change of the cart', async () => {
  const shop = openFakeShop({ 'GET 1.2/cart': { body: {} } })
  await Promise.all([read(), read(), pass()])
  await pass(30 * SECOND)
  await Promise.all([read(), pass()])
  expect(shop.calls).toHaveLength(1)

  clearCartCache()
  await Promise.all([read(), pass()])
  await pass(31 * SECOND)
  await Promise.all([read(), pass()])
  expect(shop.calls).toHaveLength(3)
})

it('does not wait with the badge until all pages have been served', async () => {
  const page = { body: {}, delay: SECOND }
  const shop = openFakeShop<string>({ 'GET 1.0/first': page, 'GET 1.0/second': page, 'GET 1.2/cart': { body: {} } })
  const readPage = (name: string) => defaultFetcher(URL.replace(/1.2.*/, `1.0/${name}`))
  const reads = [readPage('first'), CART_IN_BACKGROUND.fetcherConfig.fetcher(URL), read(), readPage('second')]
  await pass(3 * SECOND)
  await Promise.all(reads)
  expect(shop.calls.map(({ name }) => name)).toEqual(['GET 1.0/first', 'GET 1.2/cart', 'GET 1.0/second'])
})

it('does not keep an answer that set out before the cart changed', async () => {
  const answers = [{ body: { blockedUntil: 1 }, delay: SECOND }, { body: { blockedUntil: 2 } }]
  openFakeShop({ 'GET 1.2/cart': () => answers.shift() ?? { status: 500 } })
  const first = read()
  await pass()
  clearCartCache()
  await pass(2 * SECOND)
  await first
  const [cart] = await Promise.all([read(), pass()])
  expect(cart).toMatchObject({ blockedUntil: 2 })
})

it.each([
  { items: undefined, left: 0 },
  { items: {}, left: 0 },
  { items: [null, {}, { product: null }, { product: { id: 'phone' }, hooks: [null] }], left: 1 },
  { items: [{ product: { id: 'phone' }, sellingOptionGroups: [null, { options: [null] }] }], left: 1 },
])('leaves out what is no line of $items', async ({ items, left }) => {
  openFakeShop<string>({ 'GET 1.2/cart': { body: { items } } })
  const [cart] = await Promise.all([read(), pass()])
  expect(cart?.items).toHaveLength(left)
  expect(cart?.items?.flatMap(({ hooks }) => hooks)).toEqual([])
  expect(cart?.items?.flatMap((line) => line.sellingOptionGroups?.flatMap(({ options }) => options))).toEqual([])
})
