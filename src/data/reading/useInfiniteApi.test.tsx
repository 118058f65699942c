import '../../../tests/fakeShop'
import { act, render, renderHook, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { changeKnownAnswers, revalidateReads } from '@/api/readCache'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import { GlobalSwrConfig } from './GlobalSwrConfig'
import { useApi } from './useApi'
import { useGettingKey, useInfiniteApi } from './useInfiniteApi'

const MINUTE = 60_000
const FIRST = { page: 1, pageSize: 2 }
const isInsurance = (url: string) => url.includes('insurance')

const useInsurances = (first = FIRST) =>
  useInfiniteApi(useGettingKey(first, CACHED_API.INSURANCES, useIsLoggedIn()), CACHED_API.INSURANCES)
const openList = () => renderHook(useInsurances, { wrapper: GlobalSwrConfig, initialProps: FIRST })

const List = () => (
  <Text>
    {useInsurances()
      .data?.flatMap(({ items }) => items)
      .join()}
  </Text>
)

/** Two pages; each item tells whose it is. */
const openShopOf = (getCustomer: () => string, delay = 0) => {
  const answerPage = (page: number) => () => ({
    delay,
    body: { items: [`${getCustomer()} ${page}`], pager: { page, pageSize: 2, pagesTotal: 2, itemsTotal: 3 } },
  })
  const shop = openFakeShop<string>({
    'GET 1.0/insurance?page=1&pageSize=2&': answerPage(1),
    'GET 1.0/insurance?page=2&pageSize=2&': answerPage(2),
  })
  const takeCalls = () => shop.calls.splice(0).map(({ name }) => Number(name.match(/page=(\d)/)?.[1]))
  return { takeCalls }
}

const getItems = (list: Awaited<ReturnType<typeof openList>>) => list.result.current.data?.flatMap(({ items }) => items)
const loadMore = async (list: Awaited<ReturnType<typeof openList>>) => {
  await act(async () => void list.result.current.setSize((size) => size + 1))
  await pass()
}

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('loads only the page that is missing, and none behind the last', async () => {
  const { takeCalls } = openShopOf(() => 'Jana')
  const list = await openList()
  await pass()
  await loadMore(list)
  expect(getItems(list)).toEqual(['Jana 1', 'Jana 2'])
  expect(takeCalls()).toEqual([1, 2])

  await loadMore(list)
  expect(takeCalls()).toEqual([])
})

it('starts again when its first page is another one', async () => {
  openShopOf(() => 'Jana')
  const list = await openList()
  await pass()
  await list.rerender({ page: 2, pageSize: 2 })
  await pass()
  expect(getItems(list)).toEqual(['Jana 2'])
})

it.each([
  {
    when: 'it is reloaded',
    reread: async (list: Awaited<ReturnType<typeof openList>>) => void (await list.result.current.mutate()),
  },
  { when: 'a write elsewhere changed it', reread: () => revalidateReads(isInsurance) },
])('reads all its pages again when $when', async ({ reread }) => {
  let customer = 'Jana'
  const { takeCalls } = openShopOf(() => customer)
  const list = await openList()
  await pass()
  await loadMore(list)
  takeCalls()

  customer = 'Jana Nová'
  await act(async () => void reread(list))
  await pass()
  expect(takeCalls()).toEqual([1, 2])
  expect(getItems(list)).toEqual(['Jana Nová 1', 'Jana Nová 2'])
})

it('is read anew when its screen is opened again later', async () => {
  let customer = 'Jana'
  openShopOf(() => customer)
  const view = await render(<List />, { wrapper: GlobalSwrConfig })
  await pass()
  await view.rerender(<Text />)
  customer = 'Jana Nová'
  await pass(2 * MINUTE)
  await view.rerender(<List />)
  await pass(100)
  expect(screen.getByText('Jana Nová 1')).toBeTruthy()
})

it.each([
  { write: 'is read again', follow: () => revalidateReads(isInsurance) },
  { write: 'shows its effect at once', follow: async () => changeKnownAnswers(isInsurance, (page) => page) },
])('drops a page from before a write that $write, even if it comes when the customer has left', async ({ follow }) => {
  openShopOf(() => 'Jana', 5000)
  const view = await render(<List />, { wrapper: GlobalSwrConfig })
  await pass(1000)
  await view.rerender(<Text />)
  await act(follow)
  await pass(5000)
  openShopOf(() => 'Jana Nová')
  await view.rerender(<List />)
  await pass(100)
  expect(screen.getByText('Jana Nová 1')).toBeTruthy()
})

const FIRST_PAGE = 'GET 1.0/insurance?page=1&pageSize=2&'

const useBackground = ({ isPageOpen }: { isPageOpen: boolean }) => {
  const getKey = useGettingKey(FIRST, CACHED_API.INSURANCES, useIsLoggedIn())
  useApi(inBackground(CACHED_API.BANNERS))
  useApi(inBackground(CACHED_API.OFFICE))
  useInfiniteApi(getKey, inBackground(CACHED_API.INSURANCES))
  useInfiniteApi(isPageOpen ? getKey : () => null, CACHED_API.INSURANCES)
}

it('waits in the background only until a page opens that needs it', async () => {
  const answer = { body: [], delay: 1000 }
  const shop = openFakeShop<string>({ 'GET 1.0/banners': answer, 'GET 1.0/shops': answer, [FIRST_PAGE]: answer })
  const { rerender } = await renderHook(useBackground, {
    wrapper: GlobalSwrConfig,
    initialProps: { isPageOpen: false },
  })
  await pass(500)
  await rerender({ isPageOpen: true })
  await pass(5000)
  expect(shop.calls.map(({ name }) => name)).toEqual(['GET 1.0/banners', FIRST_PAGE, 'GET 1.0/shops'])
})

it('forgets a customer with all pages, and how many there were', async () => {
  let customer = 'Jana'
  const { takeCalls } = openShopOf(() => customer)
  const list = await openList()
  await pass()
  await loadMore(list)
  await act(() => useStore.getState().auth.endSession())
  expect(getItems(list)).toBeUndefined()
  takeCalls()

  customer = 'Petr'
  await setLoggedIn(true)
  await pass()
  expect(getItems(list)).toEqual(['Petr 1'])
  expect(takeCalls()).toEqual([1])
})

it('never shows a page that was still on its way to the customer before', async () => {
  let customer = 'Jana'
  openShopOf(() => customer, 2000)
  const list = await openList()
  await pass(1000)
  await act(() => useStore.getState().auth.endSession())
  await pass(3000)
  customer = 'Petr'
  await setLoggedIn(true)
  const seen = new Set()
  for (let second = 0; second < 8; second += 1) {
    await pass(1000)
    seen.add(getItems(list)?.join())
  }
  expect([...seen]).toEqual([undefined, 'Petr 1'])
})
