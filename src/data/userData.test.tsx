import '../../tests/fakeShop'
import { renderHook } from '@testing-library/react-native'
import { http } from '@/platform/network/http'
import { finish, openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { GlobalSwrConfig } from './reading/GlobalSwrConfig'
import { useChangeAvatar, useUserData } from './userData'

const FORM = [{ name: 'file', value: { uri: 'file:///a.png', name: 'a.png', type: 'image/png' } }]
const answerWith = async (status: number, text: string) => ({ status, text, headers: {}, setCookies: [] })
const DONE = { status: 'SUCCESS' }
const REFUSED = { status: 'FAIL', error: 'Maximální velikost fotografie může být 3 MB.' }
const UNSENT = { status: 'FAIL', error: 'Chyba připojení' }

beforeEach(() => jest.useFakeTimers())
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
