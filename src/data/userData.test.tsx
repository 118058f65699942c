import '../../tests/fakeShop'
import { renderHook } from '@testing-library/react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { http } from '@/platform/network/http'
import { finish, openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { GlobalSwrConfig } from './reading/GlobalSwrConfig'
import { useChangeAvatar, useUserData } from './userData'
import { useWatchDogsData } from './watchdogs'

const FORM = [{ name: 'file', value: { uri: 'file:///a.png', name: 'a.png', type: 'image/png' } }]
const answerWith = async (status: number, text: string) => ({ status, text, headers: {}, setCookies: [] })
const DONE = { status: 'SUCCESS' }
const REFUSED = { status: 'FAIL', error: 'Maximální velikost fotografie může být 3 MB.' }
const UNSENT = { status: 'FAIL', error: 'Chyba připojení' }

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

it.each([
  { when: 'it is accepted', upload: () => answerWith(200, '{}'), avatar: 'new', result: DONE },
  { when: 'it is accepted without a word', upload: () => answerWith(200, ''), avatar: 'new', result: DONE },
  { when: 'it is too large', upload: () => answerWith(413, '{"code":1014}'), result: REFUSED },
  { when: 'the phone is offline', upload: () => Promise.reject(new Error('Network down')), result: UNSENT },
])('a new avatar when $when', async ({ upload, avatar = 'old', result }) => {
  openFakeShop({ 'GET 1.0/user/data': { body: { avatar: 'old' } } })
  http.upload = jest.fn(upload)
  await setLoggedIn(true)
  const hook = await renderHook(() => ({ change: useChangeAvatar(), shown: useUserData().data?.avatar }), {
    wrapper: GlobalSwrConfig,
  })
  await pass()

  openFakeShop({ 'GET 1.0/user/data': { body: { avatar } } })

  expect(await finish(hook.result.current.change(FORM))).toMatchObject(result)
  expect(hook.result.current.shown).toBe(avatar)
})

const LIST = 'GET 1.0/watchdogs'
const CUSTOMER = 'GET 1.0/user/data'
const COUNTED: RequestApiDef[] = [
  REQUEST_API.CANCEL_ORDER('o1', ''),
  REQUEST_API.CREATE_USER_LIST(),
  REQUEST_API.DELETE_FAVORITES('p1'),
  REQUEST_API.REMOVE_WATCHDOG('p1'),
  REQUEST_API.REMOVE_REVIEW('r1'),
  REQUEST_API.CREATE_DISCUSSION('p1'),
  REQUEST_API.ADD_DELIVERY_ADDRESS(),
]
const [counted] = COUNTED as [RequestApiDef]

it.each([
  ...COUNTED.map((write) => ({ write, status: 200, isDone: false, isCounted: true })),
  { write: counted, status: 502, isDone: true, isCounted: true },
  { write: counted, status: 502, isDone: false, isCounted: false },
  { write: REQUEST_API.ADD_COMPARE_PRODUCT('p1'), status: 200, isDone: false, isCounted: false },
])(
  'reads the counts again, behind the page’s own reading, after $write.method $write.url ($status, done: $isDone): $isCounted',
  async ({ write, status, isDone, isCounted }) => {
    await setLoggedIn(true)
    const { calls } = openFakeShop<string>({
      [LIST]: { body: { items: [] }, delay: 500 },
      [CUSTOMER]: { body: { alias: 'jana' } },
      [`${write.method} 1.0/${write.url}`]: { status },
    })
    await renderHook(() => [useUserData(), useWatchDogsData()], { wrapper: GlobalSwrConfig })
    await pass(1000)
    const { length } = calls
    const change = async () => {
      await trySending(write, '', { isDone: async () => isDone })
      await reread(CACHED_API.WATCHDOG)
    }
    await finish(change(), 1000)
    expect(calls.slice(length + 1).map(({ name }) => name)).toEqual(isCounted ? [LIST, CUSTOMER] : [LIST])
  },
)
