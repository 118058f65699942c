import '../../../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { AppState } from 'react-native'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { toast } from '@/platform/dialogs/toast'
import { useSellingOptionsSelect } from '@/shop/cart/sellingOptions'
import { useCartCount } from '@/shop/cart/useCart'
import { changeLines, useCartAddDiscount, useClearAllCart, usePurchaseWithPoints } from '@/shop/cart/useCartChanges'
import { getOrderOwner, getOrderSession } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'
import { finish, openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { openBasket } from '../../../../tests/openBasket'
import { useLocalCart } from './useLocalCart'

const SECOND = 1000
/** The listeners that the modules registered when they were loaded. */
const appStateListeners = jest.mocked(AppState.addEventListener).mock.calls.map(([, listener]) => listener)

const openPage = async (wrapper = GlobalSwrConfig) => {
  const page = await renderHook(() => ({ ...useLocalCart(), ...useCartCount() }), { wrapper })
  await pass(SECOND)
  return page
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

it('shows a press everywhere at once and sends it although the page is left', async () => {
  const shop = openBasket([{ productId: 'phone', count: 2 }])
  let isOpen = true
  const wrapper = ({ children }: { children: ReactNode }) => <GlobalSwrConfig>{isOpen && children}</GlobalSwrConfig>
  const { result, rerender } = await openPage(wrapper)
  await act(async () => result.current.increment('phone'))
  expect(result.current).toMatchObject({ cartItemsCount: 3, isRefreshing: true, isPossiblyEmpty: false })
  expect(result.current.cartRead.data?.items).toMatchObject([{ count: 3 }])

  isOpen = false
  await rerender(undefined)
  await pass(2 * SECOND)
  expect(shop.getWrites()).toEqual([[{ productId: 'phone', count: 3 }]])
})

it('changes only the first of two lines with the same product, as the shop does', async () => {
  const shop = openBasket([
    { productId: 'phone', count: 2 },
    { productId: 'phone', count: 1 },
  ])
  const { result } = await openPage()
  const before = result.current.cartRead.data?.items ?? []
  await act(async () => result.current.increment('phone'))
  const items = result.current.cartRead.data?.items
  expect(items?.map(({ count }) => count)).toEqual([3, 1])
  expect(items?.[1]).toEqual(before[1])
  await pass(2 * SECOND)
  expect(shop.getWrites()).toEqual([[{ productId: 'phone', count: 3 }]])
})

it('empties the note of the order with the last product, before anything is sent', async () => {
  const shop = openBasket([{ productId: 'phone', count: 1 }])
  const { result } = await openPage()
  useStore.getState().orderNote.setData('A1', 'Zvoňte')
  await act(async () => result.current.remove('phone'))
  expect(result.current).toMatchObject({ cartItemsCount: 0, isPossiblyEmpty: true, isUpdating: true })
  expect(useStore.getState().orderNote.data).toMatchObject({ customerCode: '', note: '' })
  expect(shop.getWrites()).toEqual([])

  await pass(3 * SECOND)
  expect(shop.getWrites()).toEqual([[{ productId: 'phone', count: 0 }]])
  expect(result.current).toMatchObject({ isRefreshing: false, isUpdating: false })
})

it.each([
  { refusal: { status: 409, body: { message: 'Vyprodáno.' } }, text: 'Vyprodáno.' },
  { refusal: { status: 502 }, text: 'Chyba připojení' },
  { refusal: { status: 409 }, text: 'Při upravování položek v košíku nastala chyba.' },
])('says "$text" and shows the counts of the shop', async ({ refusal, text }) => {
  openBasket([{ productId: 'phone', count: 2 }], refusal)
  const { result } = await openPage()
  await act(async () => result.current.decrement('phone'))
  await pass(3 * SECOND)
  expect(jest.mocked(toast.show).mock.calls).toEqual([[text, 'SHORT']])
  expect(result.current).toMatchObject({ cartItemsCount: 2, isRefreshing: false })
})

it('sends what waits as soon as the application leaves the screen', async () => {
  const shop = openBasket([{ productId: 'phone', count: 2 }])
  const { result } = await openPage()
  await act(async () => {
    result.current.increment('phone')
    for (const listener of appStateListeners) {
      listener('background')
    }
  })
  expect(shop.getWrites()).toEqual([[{ productId: 'phone', count: 3 }]])
  // A request without its answer would keep the next test waiting.
  await pass(SECOND)
})

describe('a change that waits behind a slow call', () => {
  const SLOW = { delay: 20 * SECOND }
  const openWith = async (isLoggedIn: boolean) => {
    await setLoggedIn(isLoggedIn)
    const shop = openFakeShop<string>({
      'GET 1.2/cart': { body: { items: [] } },
      'POST 1.0/cart/price-mode': SLOW,
      'POST 1.0/cart/clear': {},
      'POST 1.0/user/login': { setCookies: ['JSESSIONID=B2'] },
      'GET 1.0/user/data': { body: { email: 'petr@example.com' } },
    })
    const { result } = await renderHook(() => ({ buy: usePurchaseWithPoints(), clear: useClearAllCart() }), {
      wrapper: GlobalSwrConfig,
    })
    await pass(SECOND)
    void result.current.buy('phone', true)
    const cleared = result.current.clear()
    await pass()
    return { cleared, shop }
  }
  const { auth } = useStore.getState()

  it('is not carried out for the next customer, and nobody hears of it', async () => {
    const { cleared, shop } = await openWith(true)
    await act(async () => void auth.endSession())
    await act(async () => void auth.login('petr', 'heslo'))
    expect(await finish(cleared, 60 * SECOND)).toEqual({ ok: false, error: '' })
    expect(shop.count('POST 1.0/cart/clear')).toBe(0)
  })

  it('holds up the sign-in of a guest for 10 seconds, and is dropped then', async () => {
    const { cleared, shop } = await openWith(false)
    const signedIn = auth.login('petr', 'heslo')
    await pass(9 * SECOND)
    expect(shop.count('POST 1.0/user/login')).toBe(0)
    await pass(2 * SECOND)
    expect(await signedIn).toEqual({ ok: true })
    expect(await finish(cleared, 60 * SECOND)).toEqual({ ok: false, error: 'Chyba připojení' })
    expect(shop.count('POST 1.0/cart/clear')).toBe(0)
  })
})

it('sends what a guest has pressed right before his sign-in', async () => {
  await setLoggedIn(false)
  const shop = openBasket([{ productId: 'phone', count: 2 }])
  const { result } = await openPage()
  await act(async () => result.current.increment('phone'))
  await finish(useStore.getState().auth.login('petr', 'heslo'), 3 * SECOND)
  expect(shop.getCalls().slice(0, 4)).toEqual(['GET 1.2/cart', 'POST 1.0/cart', 'GET 1.2/cart', 'POST 1.0/user/login'])
})

it('does not send the presses of a customer who has signed out', async () => {
  await setLoggedIn(true)
  const shop = openBasket([{ productId: 'phone', count: 2 }])
  const { result } = await openPage()
  await act(async () => result.current.increment('phone'))
  expect(result.current.cartItemsCount).toBe(3)
  await setLoggedIn(false)
  await pass(3 * SECOND)
  expect(shop.getWrites()).toEqual([])
  expect(result.current.isRefreshing).toBe(false)
})

it('adds to the count that it has just sent, before the basket is read again', async () => {
  const shop = openBasket([{ productId: 'phone', count: 2 }])
  const { result } = await openPage()
  await act(async () => result.current.increment('phone'))
  await pass(1.1 * SECOND)
  await act(async () => result.current.increment('phone'))
  await pass(0.7 * SECOND)
  expect(result.current.cartItemsCount).toBe(4)
  await pass(3 * SECOND)
  expect(shop.getWrites()).toEqual([[{ productId: 'phone', count: 3 }], [{ productId: 'phone', count: 4 }]])
})

it('is read again a moment later when the reading after a write fails', async () => {
  const answers = [{ body: { items: [] } }, { status: 503 }]
  openFakeShop({
    'GET 1.2/cart': () => answers.shift() ?? { body: { items: [{ product: { id: 'phone' }, count: 1, prices: {} }] } },
    'POST 1.0/cart': {},
  })
  const { result } = await openPage()
  await act(async () => void changeLines(({ increment }) => increment('phone')))
  await pass(2 * SECOND)
  expect(result.current.cartItemsCount).toBe(1)
})

it.each([
  { basket: 'full', kept: [{ productId: 'phone', count: 2 }], isProven: false },
  { basket: 'empty already', kept: [], isProven: true },
])('clearing a basket that is $basket proves an unanswered order: $isProven', async ({ kept, isProven }) => {
  await setLoggedIn(false)
  openBasket(kept)
  const { result } = await renderHook(useClearAllCart, { wrapper: GlobalSwrConfig })
  const state = useStore.getState()
  const order = { ...getOrderOwner(state), session: getOrderSession(state), sentAt: 0, content: '', total: 0 }
  state.sentOrder.setRecord({ ...order, payTypeId: '' })
  await act(async () => void result.current())
  await pass(2 * SECOND)
  expect(useStore.getState().sentOrder.record?.emptyAt !== undefined).toBe(isProven)
  useStore.getState().sentOrder.setRecord(null)
})

it.each([
  { path: 'clear', useWrite: useClearAllCart, error: 'Nepodařilo se vysypat nákupní košík' },
  {
    path: 'selling-option',
    useWrite: () => {
      const select = useSellingOptionsSelect()
      return () => select({ sellingOptionId: 'insurance', stockItemId: 'phone' })
    },
    error: 'Danou službu se nepodařilo změnit',
  },
])('cart/$path tells how it ended', async ({ path, useWrite, error }) => {
  const { result } = await renderHook(useWrite, { wrapper: GlobalSwrConfig })
  openFakeShop<string>({ [`POST 1.0/cart/${path}`]: { status: 409 } })
  expect(await finish(result.current(), SECOND)).toEqual({ ok: false, error })

  openBasket([{ productId: 'phone', count: 2 }])
  expect(await finish(result.current(), SECOND)).toEqual({ ok: true })
})

it.each([
  { when: 'its answer gets lost', status: 502, isInBasket: true, end: { status: 'SUCCESS' } },
  { when: 'it never arrives', status: 502, isInBasket: false, end: { status: 'FAIL', error: 'Chyba připojení' } },
  { when: 'it is refused', status: 422, isInBasket: false, end: { error: 'Chybný nebo neaktivní kód.' } },
  {
    when: 'something is paid by points',
    status: 422,
    code: 1033,
    isInBasket: false,
    end: { error: 'Nelze snížit cenu za body a zároveň aplikovat slevový kód.' },
  },
])('a discount code counts when the basket has it: $when', async ({ status, code, isInBasket, end }) => {
  const { result } = await renderHook(useCartAddDiscount, { wrapper: GlobalSwrConfig })
  const items = isInBasket ? [{ product: { id: 'v' }, count: 1, discount: { code: 'RYX200' } }] : []
  openFakeShop({
    'GET 1.2/cart': { body: { items } },
    'POST 1.0/cart/discount': { status, ...(code && { body: { code } }) },
  })
  expect(await finish(result.current('ryx200 '), SECOND)).toMatchObject(end)
})

it.each<{ write: string; path: string; useWrite: () => () => Promise<unknown> }>([
  {
    write: 'a voucher',
    path: 'discount',
    useWrite: () => {
      const add = useCartAddDiscount()
      return () => add('RYX200')
    },
  },
  {
    write: 'the price by points',
    path: 'price-mode',
    useWrite: () => {
      const buy = usePurchaseWithPoints()
      return () => buy('phone', true)
    },
  },
  {
    write: 'a service',
    path: 'selling-option',
    useWrite: () => {
      const select = useSellingOptionsSelect()
      return () => select({ sellingOptionId: 'insurance', stockItemId: 'phone' })
    },
  },
  { write: 'emptying the basket', path: 'clear', useWrite: useClearAllCart },
])('sends what waits before $write, and reads the basket once after it', async ({ path, useWrite }) => {
  const shop = openBasket([{ productId: 'phone', count: 2 }])
  const { result } = await renderHook(() => ({ ...useLocalCart(), write: useWrite() }), { wrapper: GlobalSwrConfig })
  await pass(SECOND)
  await act(async () => {
    result.current.increment('phone')
    void result.current.write()
  })
  await pass(3 * SECOND)
  expect(shop.getCalls()).toEqual(['GET 1.2/cart', 'POST 1.0/cart', `POST 1.0/cart/${path}`, 'GET 1.2/cart'])
})
