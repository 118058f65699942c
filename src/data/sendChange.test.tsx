import '../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { DeliveryAddressRecord } from '@/api/records/address'
import type { WatchDogItem } from '@/api/records/watchdog'
import { reread } from '@/api/reread'
import { finish, openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { dropItems, editItem } from './listChanges'
import { GlobalSwrConfig } from './reading/GlobalSwrConfig'
import { useApi } from './reading/useApi'
import { sendChange } from './sendChange'

const READ = 'GET 1.0/watchdogs'
const REMOVE = 'DELETE 1.0/watchdogs/lamp'

const remove = () =>
  sendChange(
    REQUEST_API.REMOVE_WATCHDOG('lamp'),
    'Chyba',
    [CACHED_API.WATCHDOG, true],
    dropItems(({ product }: WatchDogItem) => product.id === 'lamp'),
  )

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('shows an accepted removal at once, but then what the shop tells', async () => {
  openFakeShop<string>({ [REMOVE]: {}, [READ]: { body: { items: [{ product: { id: 'lamp' } }] } } })
  const { result } = await renderHook(() => useApi(CACHED_API.WATCHDOG, true), { wrapper: GlobalSwrConfig })
  await pass()
  await finish(remove())
  expect(result.current.data?.items).toEqual([])
  await act(async () => void reread(CACHED_API.WATCHDOG))
  await pass()
  expect(result.current.data?.items).toHaveLength(1)
})

it.each([
  { answer: 502, items: [], status: 'SUCCESS' },
  { answer: 404, items: [], status: 'SUCCESS' },
  { answer: 502, items: [{ product: { id: 'lamp' } }], status: 'FAIL' },
])('a removal answered with $answer is a $status when the shop then has $items', async ({ answer, items, status }) => {
  openFakeShop<string>({ [REMOVE]: { status: answer }, [READ]: { body: { items } } })
  expect(await finish(remove())).toMatchObject({ status })
})

it.each([
  { items: [{ id: 'home', city: 'Brno' }], status: 'SUCCESS' },
  { items: [{ id: 'home', city: 'Praha' }], status: 'FAIL' },
  { items: [{ id: 'home', city: 'Ostrava' }], status: 'FAIL' },
  { items: [{ id: 'home' }], status: 'FAIL' },
  { items: [], status: 'FAIL' },
])('a move from Praha to Brno is a $status after a lost answer when the shop then has $items', async (row) => {
  const home = { id: 'home', city: 'Praha' } as DeliveryAddressRecord
  openFakeShop<string>({
    'PATCH 1.0/user/deliveryAddresses': { status: 502 },
    'GET 1.0/user/deliveryAddresses': { body: { items: row.items } },
  })
  const edit = editItem(home, { ...home, city: 'Brno' })
  const definition = { ...REQUEST_API.UPDATE_DELIVERY_ADDRESS(), data: [] }
  expect(await finish(sendChange(definition, 'Chyba', [CACHED_API.USER_ADDRESS, true], edit))).toMatchObject({
    status: row.status,
  })
})
