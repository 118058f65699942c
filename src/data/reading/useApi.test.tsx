import '../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, render, renderHook } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { revalidateReads } from '@/api/readCache'
import { createAppStack } from '@/navigation/createAppStack'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass, reconnect, setLoggedIn } from '../../../tests/fakeShop'
import { GlobalSwrConfig } from './GlobalSwrConfig'
import { readFailedAgain } from './rereading'
import { useApi, useApiInScreen } from './useApi'

const SECOND = 1000
const MINUTE = 60 * SECOND
const inCache = { wrapper: GlobalSwrConfig }

const JANA = { alias: 'jana' }
const PETR = { alias: 'petr' }

const navigationRef = createNavigationContainerRef<Record<string, undefined>>()
const Stack = createAppStack<Record<string, undefined>>()
const Reader = () => {
  useApiInScreen(CACHED_API.WATCHDOG, true)
  useApiInScreen(CACHED_API.USER_VOUCHERS, undefined, true, 'ALL')
  useApiInScreen(CACHED_API.HOMEPAGE)
  useApi(CACHED_API.ORDERS_OPEN, undefined, true)
  return null
}
const Page = () => (
  <>
    <Reader />
    <Reader />
  </>
)

const useCustomer = () =>
  useApi(
    CACHED_API.USER,
    useStore((state) => state.auth.isLoggedIn),
  ).data

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await pass(SECOND)
  await setLoggedIn(true)
})

afterEach(() => jest.useRealTimers())

it.each([
  { answer: { status: 500 }, calls: 2 },
  { answer: 'OFFLINE' as const, calls: 2 },
  { answer: { status: 404 }, calls: 1 },
  { answer: { status: 429 }, calls: 1 },
])('asks $calls times when the answer is $answer', async ({ answer, calls }) => {
  const shop = openFakeShop({ 'GET 1.0/banners': answer })
  const { result } = await renderHook(() => useApi(CACHED_API.BANNERS), inCache)
  await pass(14 * SECOND)
  expect(shop.calls).toHaveLength(1)

  await pass(5 * MINUTE)
  expect(shop.calls).toHaveLength(calls)
  expect(result.current).toMatchObject({ data: undefined, error: expect.any(Error), isValidating: false })
})

it.each([
  { field: 'data', seen: [undefined, ['banner']] },
  { field: 'isValidating', seen: [true, false, true, false] },
] as const)(
  'draws a component that uses $field only when that changes, also when it is read again',
  async ({ field, seen }) => {
    openFakeShop<string>({ 'GET 1.0/banners': { body: ['banner'], delay: SECOND } })
    const drawn: unknown[] = []
    await renderHook(() => drawn.push(useApi(CACHED_API.BANNERS)[field]), inCache)
    await pass(2 * SECOND)
    await act(async () => void revalidateReads(() => true))
    await pass(2 * SECOND)
    expect(drawn).toEqual(seen)
  },
)

it.each(['OFFLINE' as const, { delay: 30 * SECOND }])(
  'reads again when the connection is back after %j',
  async (trouble) => {
    let isOnline = false
    openFakeShop<string>({ 'GET 1.0/watchdogs': () => (isOnline ? { body: { items: [] } } : trouble) })
    const { result } = await renderHook(() => useApiInScreen(CACHED_API.WATCHDOG, true), inCache)
    await pass(25 * SECOND)
    expect(result.current.data).toBeUndefined()

    isOnline = true
    await reconnect()
    expect(result.current).toMatchObject({ data: { items: [] }, error: undefined })
  },
)

it.each([{ status: 500, delay: 100 }, { body: [] }, { body: {} }])(
  'goes on reading in its period after %j',
  async (failure) => {
    let answer: object = failure
    const shop = openFakeShop<string>({ 'GET 1.1/user/orders/7': () => answer })
    const { result } = await renderHook(() => useApi(CACHED_API.ORDER_DETAIL, '7'), inCache)
    await pass(65 * SECOND)
    expect(result.current).toMatchObject({ data: undefined, error: expect.any(Error) })
    answer = { body: { id: '7' } }
    await pass(16 * SECOND)
    expect(result.current.data).toEqual({ id: '7' })

    const before = shop.calls.length
    await pass(MINUTE)
    expect(shop.calls.length - before).toBe(4)
  },
)

const WATCHDOGS = 'GET 1.0/watchdogs'
const Badge = () => void useApi(CACHED_API.WATCHDOG, true)
const List = () => void useApiInScreen(CACHED_API.WATCHDOG, true)

const KNOWN = { body: { items: [] } }

it.each([
  { answer: 'a known answer', first: KNOWN, isHeldElsewhere: true },
  { answer: 'a known answer that nobody else holds', first: KNOWN, isHeldElsewhere: false },
  { answer: 'a missing answer', first: { status: 429 }, isHeldElsewhere: false },
])('a page that opens asks once for $answer after the last reading has failed', async ({ first, isHeldElsewhere }) => {
  const draw = (hasBadge: boolean, isOpen = false) => (
    <GlobalSwrConfig>
      {hasBadge && <Badge />}
      {isOpen && <List />}
    </GlobalSwrConfig>
  )
  openFakeShop({ [WATCHDOGS]: first })
  const { rerender } = await render(draw(true))
  await pass(SECOND)
  openFakeShop({ [WATCHDOGS]: { status: 429 } })
  await act(async () => void revalidateReads(() => true))
  await pass(MINUTE)
  await rerender(draw(isHeldElsewhere))
  const { count } = openFakeShop({ [WATCHDOGS]: { ...KNOWN, delay: 100 } })
  await rerender(draw(isHeldElsewhere, true))
  await pass(SECOND)
  expect(count(WATCHDOGS)).toBe(1)
})

it('asks for a known answer half a minute after its last reading has failed, not with each page that opens', async () => {
  const HOMEPAGE = 'GET 1.1/products/homepage'
  openFakeShop({ [HOMEPAGE]: { body: [] } })
  await renderHook(() => useApiInScreen(CACHED_API.HOMEPAGE), inCache)
  await pass(SECOND)
  const { count } = openFakeShop({ [HOMEPAGE]: { status: 429 } })
  await act(async () => void revalidateReads(() => true))
  for (const calls of [1, 2, 2, 3]) {
    await pass(20 * SECOND)
    readFailedAgain()
    await pass(100)
    expect(count(HOMEPAGE)).toBe(calls)
  }
})

it('asks for nothing of a customer who is signed out', async () => {
  const shop = openFakeShop({})
  await setLoggedIn(false)
  const { result } = await renderHook(() => useApi(CACHED_API.USER, false), inCache)
  await pass(MINUTE)
  expect(shop.calls).toEqual([])
  expect(result.current).toMatchObject({ data: undefined, error: undefined, isValidating: false })
})

describe('coming back to a screen', () => {
  const visit = async (duration: number) => {
    await act(async () => navigationRef.navigate('RootOffice'))
    await pass(duration)
    await act(async () => navigationRef.goBack())
    await pass(100)
  }

  const openPage = async () => {
    const names = ['GET 1.0/watchdogs', 'GET 1.0/voucher', 'GET 1.1/products/homepage', 'GET 1.1/user/orders/open']
    const shop = openFakeShop(Object.fromEntries(names.map((name) => [name, { body: [] }])))
    await render(
      <GlobalSwrConfig>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ animation: 'none' }}>
            <Stack.Screen name="Home" component={Page} />
            <Stack.Screen name="RootOffice">{() => null}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </GlobalSwrConfig>,
    )
    await pass(SECOND)
    return () => names.map(shop.count)
  }

  it('reads again, once for all readers, and not more often than the definition allows', async () => {
    const count = await openPage()
    expect(count()).toEqual([1, 1, 1, 1])

    await visit(SECOND)
    expect(count()).toEqual([2, 1, 1, 1])

    await visit(5 * SECOND)
    expect(count()).toEqual([3, 2, 1, 1])

    await visit(SECOND)
    expect(count()).toEqual([4, 2, 1, 1])
  })

  it('reads everything again after a night, also what is otherwise left alone on return', async () => {
    const count = await openPage()
    await visit(9 * 60 * MINUTE)
    expect(count()).toEqual([2, 2, 2, 2])
  })

  it('reads again when the connection is back, but never for a covered page', async () => {
    const count = await openPage()
    await act(async () => navigationRef.navigate('RootOffice'))
    await pass(2 * MINUTE)
    await reconnect()
    expect(count()).toEqual([1, 1, 1, 1])

    await act(async () => navigationRef.goBack())
    await pass(10 * SECOND)
    await reconnect()
    expect(count()).toEqual([3, 3, 1, 2])
  })

  it('does not repeat a read while its page is covered, and makes up for it at once on return', async () => {
    const count = await openPage()
    await visit(10 * SECOND)
    expect(count().at(-1)).toBe(1)
    await act(async () => navigationRef.navigate('RootOffice'))
    await pass(MINUTE)
    expect(count().at(-1)).toBe(1)
    await act(async () => navigationRef.goBack())
    expect(count().at(-1)).toBe(2)
  })
})

const Lists = () => {
  useApi(CACHED_API.USER_PRODUCT_LISTS, true)
  return null
}

it('asks a shop in trouble for one missing thing at a time, and for the others as soon as it answers', async () => {
  const troubles: (object | 'OFFLINE')[] = [{ status: 503 }, 'OFFLINE']
  const answer = () => troubles[shop.calls.length % 2] ?? { body: { id: '1' } }
  const shop = openFakeShop<string>({ 'GET 1.0/shops/1': answer, 'GET 1.0/shops/2': answer, 'GET 1.0/shops/3': answer })
  await renderHook(() => ['1', '2', '3'].map((id) => useApi(CACHED_API.OFFICE_DETAIL, id)), inCache)
  await pass(16 * SECOND)
  expect(shop.calls).toHaveLength(6)

  for (const calls of [7, 7, 7, 8]) {
    readFailedAgain()
    await pass(4 * SECOND)
    expect(shop.calls).toHaveLength(calls)
  }
  troubles.length = 0
  await pass(20 * SECOND)
  expect(shop.calls).toHaveLength(11)
})

it('goes on to the other missing things when the first one that it asks a shop in trouble for stays broken', async () => {
  let status = 429
  const answer = () => ({ status, body: { id: 'sound' } })
  openFakeShop<string>({ 'GET 1.0/shops/1': answer, 'GET 1.0/shops/2': answer, 'GET 1.0/shops/3': { status } })
  const { result } = await renderHook(() => ['1', '2', '3'].map((id) => useApi(CACHED_API.OFFICE_DETAIL, id)), inCache)
  await pass(6 * SECOND)
  readFailedAgain()
  await pass(6 * SECOND)
  status = 200
  readFailedAgain()
  await pass(20 * SECOND)
  expect(result.current.map(({ data }) => data?.id)).toEqual(['sound', 'sound', undefined])
})

it('asks again for a missing answer when the customer opens another page or part, but at most every 5 s', async () => {
  let answer: object = { status: 429 }
  const shop = openFakeShop({ 'GET 1.0/user/list': () => answer })
  const view = await render(<Lists />, inCache)
  const waitFor = async (time: number) => {
    await pass(time)
    return shop.calls.length
  }
  await pass(SECOND)
  readFailedAgain()
  expect([await waitFor(3 * SECOND), await waitFor(SECOND), await waitFor(MINUTE)]).toEqual([1, 2, 2])

  readFailedAgain()
  await pass(SECOND)
  answer = { body: { items: [] } }
  await view.rerender(
    <>
      <Lists />
      <Lists />
    </>,
  )
  expect([await waitFor(3 * SECOND), await waitFor(SECOND), await waitFor(MINUTE)]).toEqual([3, 4, 4])
})

it.each<{ states: AppStateStatus[]; calls: number }>([
  { states: ['background', 'active'], calls: 2 },
  { states: ['inactive', 'background', 'inactive', 'active'], calls: 2 },
  { states: ['inactive', 'active'], calls: 1 },
])('has read $calls times after the application was $states', async ({ states, calls }) => {
  const listeners: ((state: AppStateStatus) => void)[] = []
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    listeners.push(listener)
    return { remove: () => {} }
  })
  const shop = openFakeShop({ 'GET 1.0/watchdogs': { body: { items: [] } } })
  await renderHook(() => useApiInScreen(CACHED_API.WATCHDOG, true), inCache)
  await pass(SECOND)
  for (const state of states) {
    await act(async () => listeners.forEach((listener) => void listener(state)))
  }
  await pass()
  expect(shop.calls).toHaveLength(calls)
})

describe('when another customer signs in', () => {
  const signOut = () => act(() => useStore.getState().auth.endSession())

  it('never shows the one before, although both read the same address within its period', async () => {
    let customer = JANA
    openFakeShop({ 'GET 1.0/user/data': () => ({ body: customer }) })
    const { result } = await renderHook(useCustomer, inCache)
    await pass()
    expect(result.current).toEqual(JANA)

    await signOut()
    expect(result.current).toBeUndefined()

    customer = PETR
    await setLoggedIn(true)
    expect(result.current).not.toEqual(JANA)
    await pass()
    expect(result.current).toEqual(PETR)
  })

  it('drops an answer that was still on its way', async () => {
    const answers = [{ body: JANA, delay: 5 * SECOND }, { body: PETR }]
    openFakeShop({ 'GET 1.0/user/data': () => answers.shift() ?? { status: 500 } })
    const { result } = await renderHook(useCustomer, inCache)
    await pass(SECOND)
    await signOut()
    await setLoggedIn(true)
    const seen = new Set()
    for (let second = 0; second < 8; second += 1) {
      await pass(SECOND)
      seen.add(result.current)
    }
    expect([...seen]).toEqual([undefined, PETR])
  })
})
