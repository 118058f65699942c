import '../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { finish, openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { GlobalSwrConfig } from './reading/GlobalSwrConfig'
import { sendChange } from './sendChange'
import { getWatchdogSubject, useWatchDogsData } from './watchdogs'

const READ = 'GET 1.0/watchdogs'
const REMOVE = 'DELETE 1.0/watchdogs/lamp'
const subject = getWatchdogSubject('lamp')

const remove = () =>
  sendChange(
    REQUEST_API.REMOVE_WATCHDOG('lamp'),
    'Chyba',
    [CACHED_API.WATCHDOG, true],
    (list) => ({ ...list, items: getRecords(list.items).filter(({ product }) => product.id !== 'lamp') }),
    { subject },
  )

const openList = async (answers: object) => {
  openFakeShop<string>({ [READ]: { body: { items: [{ product: { id: 'lamp' } }] } }, ...answers })
  const { result } = await renderHook(useWatchDogsData, { wrapper: GlobalSwrConfig })
  await pass()
  return async () => {
    await act(async () => void reread(CACHED_API.WATCHDOG))
    await pass()
    return result.current.data?.items.length
  }
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('hides what was removed while the shop still tells of it, but not once it is there again', async () => {
  const readCount = await openList({ [REMOVE]: {}, 'POST 1.0/watchdogs/lamp/availability': {} })
  await finish(remove())
  expect(await readCount()).toBe(0)
  await finish(trySending(REQUEST_API.CREATE_AVAILABILITY_WATCHDOG('lamp'), 'Chyba', { subject }))
  expect(await readCount()).toBe(1)
})

it.each([
  { items: [], status: 'SUCCESS' },
  { items: [{ product: { id: 'lamp' } }], status: 'FAIL' },
])('is a $status after a lost answer when the shop then has $items', async ({ items, status }) => {
  openFakeShop<string>({ [REMOVE]: { status: 502 }, [READ]: { body: { items } } })
  expect(await finish(remove())).toMatchObject({ status })
})
