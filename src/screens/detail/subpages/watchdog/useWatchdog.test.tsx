import '../../../../../tests/fakeShop'
import { renderHook } from '@testing-library/react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { REQUEST_API } from '@/api/REQUEST_API'
import { writeMemory } from '@/api/writeMemory'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { useApi } from '@/data/reading/useApi'
import { toast } from '@/platform/dialogs/toast'
import { finish, openFakeShop, setLoggedIn } from '../../../../../tests/fakeShop'
import { useWatchdog } from './useWatchdog'

const PRICE = { type: 'PRICE_FALL', watcherPeriod: 'ONE_TIME', priceComparison: 1000, note: null }
const AVAILABILITY = { type: 'AVAILABILITY_CHANGE', watcherPeriod: 'MONTHS_SIX', note: null }

const forPrice = REQUEST_API.CREATE_PRICE_WATCHDOG('1', {
  NOTE: '',
  PERIOD: 'ONE_TIME',
  PRICE: '1 000',
  BALANCE: 'PRICE_FALL',
})
const forAvailability = REQUEST_API.CREATE_AVAILABILITY_WATCHDOG('1')

const useWatchdogAndList = () => ({ ...useWatchdog('1'), list: useApi(CACHED_API.WATCHDOG, true).data })

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.mocked(toast.show).mockClear()
  writeMemory.forget()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it.each([
  { watchdog: forPrice, there: PRICE, toasts: [] },
  { watchdog: forPrice, there: { ...PRICE, priceComparison: 900 }, toasts: ['Chyba při zpracování požadavku.'] },
  { watchdog: forAvailability, there: AVAILABILITY, toasts: [] },
  { watchdog: forAvailability, there: PRICE, toasts: ['Chyba při zpracování požadavku.'] },
])('a watchdog without an answer says "$toasts" if the list has $there', async ({ watchdog, there, toasts }) => {
  let isListed = false
  openFakeShop<string>({
    'GET 1.0/watchdogs': () =>
      isListed ? { body: { items: [{ id: 'a', product: { id: '1' }, ...there }] } } : { status: 500 },
    [`POST 1.0/${watchdog.url}`]: () => {
      isListed = true
      return { status: 502 }
    },
  })
  const { result } = await renderHook(useWatchdogAndList, { wrapper: GlobalSwrConfig })
  await finish(result.current.create(watchdog), 5000)
  expect(result.current.list?.items).toHaveLength(1)
  expect(jest.mocked(toast.show).mock.calls.map(([text]) => text)).toEqual(toasts)
})
