import '../../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { toast } from '@/platform/dialogs/toast'
import { useCompareDataCount } from '@/shop/comparison/comparison'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import { AddressProvider, useAddressState } from '../AddressProvider'
import { FavoritesProvider, useFavoritesActions } from '../FavoritesProvider'
import { SETTINGS, useNotificationUnreadCount } from '../notifications'
import { useIsAppRedirected } from '../webConfig'
import { GlobalSwrConfig } from './GlobalSwrConfig'
import { useApi } from './useApi'

const SECOND = 1000
const MENU = 'GET 1.0/categories/red-menu-tree'
const CONFIGURATION = 'GET 1.0/configuration'
const NOTIFICATIONS = 'GET 1.0/notifications/web'
const OF_CUSTOMER = [
  'GET 1.0/user/data',
  'GET 1.0/user/deliveryAddresses',
  'GET 1.0/user/favoriteProducts',
  'GET 1.0/user/comparison',
  NOTIFICATIONS,
]

const answerAll = (names: string[], answer: Parameters<typeof openFakeShop>[0][string]) =>
  Object.fromEntries(names.map((name) => [name, answer]))

const Providers = ({ children }: PropsWithChildren) => (
  <GlobalSwrConfig>
    <AddressProvider>
      <FavoritesProvider>{children}</FavoritesProvider>
    </AddressProvider>
  </GlobalSwrConfig>
)

/** What the root and the header always hold, and the page that was opened last. */
const useApplication = ({ page }: { page?: 'MENU' | 'NOTIFICATIONS' }) => ({
  isRedirected: useIsAppRedirected(),
  compared: useCompareDataCount(),
  unread: useNotificationUnreadCount(SETTINGS.ORDERS_AND_WATCHDOGS),
  addresses: useAddressState().orderAddresses,
  areAnyFavorites: useFavoritesActions().areAnyFavorites,
  page: usePage(page),
})

const usePage = (page?: 'MENU' | 'NOTIFICATIONS') => {
  const menu = useApi({ ...CACHED_API.RED_MENU, url: () => (page === 'MENU' ? CACHED_API.RED_MENU.url() : null) })
  const notifications = useApi(CACHED_API.NOTIFICATIONS, page === 'NOTIFICATIONS')
  return page === 'NOTIFICATIONS' ? notifications : menu
}

const openApplication = (page?: 'MENU' | 'NOTIFICATIONS') =>
  renderHook(useApplication, { wrapper: Providers, initialProps: { page } })

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

describe('what a customer waits for is read first', () => {
  it('when a page is drawn together with all the rest', async () => {
    const shop = openFakeShop({})
    await openApplication('MENU')
    await pass()
    expect(shop.calls[0]?.name).toBe(MENU)
  })

  it.each([
    { page: 'MENU', name: MENU, when: 'each answer takes a second', configurationDelay: SECOND },
    { page: 'MENU', name: MENU, when: 'the configuration hangs', configurationDelay: 30 * SECOND },
    { page: 'NOTIFICATIONS', name: NOTIFICATIONS, when: 'the header waits for it too', configurationDelay: SECOND },
  ] as const)('$name, when $when', async ({ page, name, configurationDelay }) => {
    const shop = openFakeShop({
      ...answerAll([MENU, ...OF_CUSTOMER], { body: {}, delay: SECOND }),
      [CONFIGURATION]: { body: {}, delay: configurationDelay },
    })
    const application = await openApplication()
    await pass(SECOND / 2)
    expect(shop.calls).toHaveLength(1)

    await application.rerender({ page })
    await pass(SECOND)
    expect(shop.calls.map((call) => call.name)).toEqual([expect.any(String), name])

    await pass(10 * SECOND)
    expect(shop.calls.map((call) => call.name).sort()).toEqual(
      [...new Set([name, CONFIGURATION, ...OF_CUSTOMER])].sort(),
    )
  })
})

it('goes on as a guest when the session has ended, and says so once', async () => {
  useStore.setState((state) => {
    state.auth.cookies = { JSESSIONID: 'ENDED' }
  })
  const answerGuest =
    (body: object) =>
    ({ headers }: { headers: Record<string, string> }) =>
      headers.Cookie?.includes('ENDED') ? { status: 401 } : { body }
  const shop = openFakeShop({
    ...answerAll(OF_CUSTOMER, { status: 401 }),
    [MENU]: answerGuest(['menu']),
    [CONFIGURATION]: answerGuest({ 'androidConfiguration.redirectAppToUrl': 'https://ryxshop.test' }),
  })

  const { result } = await openApplication('MENU')
  await pass(SECOND)
  expect(result.current).toMatchObject({ page: { data: ['menu'], error: undefined }, isRedirected: true })
  expect(useStore.getState().auth.isLoggedIn).toBe(false)
  expect(toast.show).toHaveBeenCalledTimes(1)
  expect(shop.calls.filter(({ name }) => OF_CUSTOMER.includes(name)).length).toBeLessThanOrEqual(1)
})

it.each([{ body: undefined }, { body: null }, { body: {} }])(
  'an answer of $body is a failure that can be tried again',
  async ({ body }) => {
    let answer: { body?: unknown } = { body }
    openFakeShop<string>({ [MENU]: () => answer })
    const { result } = await renderHook(() => useApi(CACHED_API.RED_MENU), { wrapper: GlobalSwrConfig })
    await pass()
    expect(result.current).toMatchObject({ data: undefined, error: expect.any(Error), isValidating: false })

    answer = { body: ['menu'] }
    await act(async () => void result.current.mutate())
    expect(result.current).toMatchObject({ data: ['menu'], error: undefined })
  },
)

it.each([
  { body: {}, unread: 0 },
  { body: [], unread: 0 },
  { body: { items: null, products: null }, unread: 0 },
  { body: { items: [null, { id: 1, group: 'ORDER' }], products: [null, {}, { product: null }] }, unread: 1 },
  { body: { items: {}, products: 5, deliveryAddress: 5, 'androidConfiguration.redirectAppToUrl': 5 }, unread: 0 },
])('the root and the header bear the answer $body', async ({ body, unread }) => {
  openFakeShop(answerAll([CONFIGURATION, ...OF_CUSTOMER], { body }))
  const { result } = await openApplication()
  await pass(SECOND)
  expect(result.current).toMatchObject({ isRedirected: false, unread })
})
