import '../../tests/fakeShop'
import { renderHook } from '@testing-library/react-native'
import { http } from '@/platform/network/http'
import { finish, openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { GlobalSwrConfig } from './GlobalSwrConfig'
import { useChangeAvatar } from './userData'

const FORM = [{ name: 'file', value: { uri: 'file:///a.png', name: 'a.png', type: 'image/png' } }]
const answerWith = async (status: number, text: string) => ({ status, text, headers: {}, setCookies: [] })
const REFUSED = { status: 'FAIL', error: 'Nepodařilo se změnit avatar.' }
const UNSENT = { status: 'FAIL', error: 'Chyba připojení' }

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it.each([
  { when: 'it is accepted', upload: () => answerWith(200, '{}'), result: { status: 'SUCCESS' }, reads: 2 },
  { when: 'it is too large', upload: () => answerWith(413, '{"code":1014}'), result: REFUSED, reads: 1 },
  { when: 'the phone is offline', upload: () => Promise.reject(new Error('Network down')), result: UNSENT, reads: 1 },
])('a new avatar when $when', async ({ upload, result, reads }) => {
  const shop = openFakeShop({ 'GET 1.0/user/data': { body: { alias: 'jana' } } })
  http.upload = jest.fn(upload)
  await setLoggedIn(true)
  const hook = await renderHook(useChangeAvatar, { wrapper: GlobalSwrConfig })
  await pass()

  expect(await finish(hook.result.current(FORM))).toMatchObject(result)
  expect(shop.calls).toHaveLength(reads)
})
