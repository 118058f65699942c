import '../../tests/fakeShop'
import { act, render } from '@testing-library/react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { defaultFetcher } from '@/api/client'
import { setKnownAnswer } from '@/api/readCache'
import { reread } from '@/api/reread'
import { useStore } from '@/state/store/useStore'
import { finish, openFakeShop, pass } from '../../tests/fakeShop'
import { CART_API, CART_IN_BACKGROUND } from './cart'
import { GlobalSwrConfig } from './reading/GlobalSwrConfig'
import { readFromShop } from './reading/readFromShop'
import { useApiInScreen } from './reading/useApi'

const SECOND = 1000
const URL = `https://shop.invalid/mobileapi2/${CACHED_API.CART.version}/cart`

const Badge = () => {
  useApiInScreen(CART_IN_BACKGROUND)
  return null
}
const Page = () => {
  useApiInScreen(CART_API)
  return null
}

const Readers = ({ isOpen = false }) => (
  <>
    <Badge />
    {isOpen && <Page />}
  </>
)

const renderBadge = async () => {
  const view = await render(<Readers />, { wrapper: GlobalSwrConfig })
  return async () => {
    await view.rerender(<Readers />)
    await view.rerender(<Readers isOpen />)
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('asks the shop once in 30 seconds for all readers, unless the basket has changed', async () => {
  const shop = openFakeShop({ 'GET 1.2/cart': { body: {} } })
  const takeCalls = () => shop.calls.splice(0).length
  const showPage = await renderBadge()
  const openPage = async () => {
    await showPage()
    await pass(SECOND)
  }
  await pass(20 * SECOND)
  await openPage()
  expect(takeCalls()).toBe(1)

  await act(async () => void reread(CACHED_API.CART))
  await pass(28 * SECOND)
  await openPage()
  expect(takeCalls()).toBe(1)

  await pass(31 * SECOND)
  expect(takeCalls()).toBe(1)

  // This is what each write to the basket does: it reads the basket itself and puts it into the cache.
  await pass(25 * SECOND)
  takeCalls()
  setKnownAnswer(URL, await readFromShop(CART_API))
  await openPage()
  await pass(20 * SECOND)
  await openPage()
  expect(takeCalls()).toBe(1)
})

it('does not wait with the badge when a page needs the basket too', async () => {
  const page = { body: [], delay: SECOND }
  const shop = openFakeShop<string>({ 'GET 1.0/first': page, 'GET 1.0/second': page, 'GET 1.2/cart': { body: {} } })
  const readPage = (name: string) => defaultFetcher(URL.replace(/1.2.*/, `1.0/${name}`))
  void readPage('first')
  const showPage = await renderBadge()
  await showPage()
  void readPage('second')
  await pass(3 * SECOND)
  expect(shop.calls.map(({ name }) => name)).toEqual(['GET 1.0/first', 'GET 1.2/cart', 'GET 1.0/second'])
})

it('takes an answer without a body for an empty basket', async () => {
  openFakeShop<string>({ 'GET 1.2/cart': {} })
  expect((await finish(readFromShop(CART_API))).items).toEqual([])
})

it.each([
  { items: undefined, left: 0 },
  { items: {}, left: 0 },
  { items: [null, {}, { product: null }, { product: { id: 'phone' }, hooks: [null] }], left: 1 },
  { items: [{ product: { id: 'phone' }, sellingOptionGroups: [null, { options: [null] }] }], left: 1 },
])('keeps only the real lines of $items', async ({ items, left }) => {
  openFakeShop<string>({ 'GET 1.2/cart': { body: { items } } })
  const cart = await finish(readFromShop(CART_API))
  expect(cart.items).toHaveLength(left)
  expect(cart.items?.flatMap(({ hooks }) => hooks)).toEqual([])
  expect(cart.items?.flatMap((line) => line.sellingOptionGroups?.flatMap(({ options }) => options))).toEqual([])
})

it('takes an empty basket for true while the session is in doubt, but not in place of a full one', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  useStore.setState(({ auth }) => {
    Object.assign(auth, { isLoggedIn: true, isDoubtful: true })
  })
  openFakeShop({ 'GET 1.2/cart': { body: { items: [] } }, 'GET 1.0/user/data': { status: 500 } })
  await renderBadge()
  expect((await finish(readFromShop(CART_API))).items).toEqual([])
  await act(async () => setKnownAnswer(URL, { items: [{ product: { id: 'phone' } }] }))
  await finish(expect(readFromShop(CART_API)).rejects.toThrow())
  useStore.setState(useStore.getInitialState(), true)
})
