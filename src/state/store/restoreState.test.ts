import '../../../tests/phone'
import { createStore } from 'zustand'
import { environments } from '@/core/environments'
import { sleep } from '@/core/presence'
import { secureStorage } from '@/platform/storage/secureStorage'
import { storage } from '@/platform/storage/storage'
import { persistStore } from './persistStore'
import { restoreState, STORE_KEY, UNREADABLE_STORE_KEY } from './restoreState'
import type { StoreState } from './SliceBuilder'
import { useStore } from './useStore'

const initial = useStore.getInitialState()
const NAMES = ['JSESSIONID', 'envelopeContextId', 'BIGipServerryx-dynamic-pool']
const SECURE_KEYS = NAMES.flatMap((name) => [name, `auth.cookies.${name}`])

const fill = async (plain: Record<string, string | undefined>, secure: Record<string, string> = {}) => {
  for (const key of [STORE_KEY, UNREADABLE_STORE_KEY, 'is_logged_in']) {
    await (plain[key] ? storage.setItem(key, plain[key]) : storage.removeItem(key))
  }
  for (const key of SECURE_KEYS) {
    await (secure[key] ? secureStorage.setItem(key, secure[key]) : secureStorage.removeItem(key))
  }
}

const readSecure = async () => {
  const entries = await Promise.all(SECURE_KEYS.map(async (key) => [key, await secureStorage.getItem(key)]))
  return Object.fromEntries(entries.filter(([, value]) => value !== null))
}

const stored = (state: object) => ({ [STORE_KEY]: JSON.stringify({ state, version: 0 }) })

const SAVED = 200

/** The state after a start, when it has been saved as well. */
const startAndSave = async () => {
  const store = createStore<StoreState>(() => initial)
  await persistStore(store)
  await sleep(SAVED)
  return store.getState()
}

// The application's own store saves itself once after its start.
beforeAll(() => sleep(SAVED))
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
})

it.each([
  { when: 'nothing is stored', plain: {}, kept: null },
  { when: 'the text is damaged', plain: { [STORE_KEY]: '{"state":{"auth":' }, kept: '{"state":{"auth":' },
  { when: 'the text holds no state', plain: { [STORE_KEY]: '"gone"' }, kept: '"gone"' },
])('starts anew when $when, without the session of an earlier installation', async ({ plain, kept }) => {
  await fill(plain, { 'auth.cookies.JSESSIONID': 'old' })

  expect(await startAndSave()).toEqual({ ...initial, isHydrated: true })
  expect(await storage.getItem(UNREADABLE_STORE_KEY)).toBe(kept)
  expect(await readSecure()).toEqual({})
})

it('lays the stored values over the initial ones and lets nothing run on', async () => {
  await fill(
    stored({
      auth: { isLoggedIn: true, isInProgressLogin: true, cookies: {} },
      payTypes: { data: [{ id: 'PT.1' }], isValidating: true },
      notifications: { isInitialized: true, isPushEnabled: true },
      category: { categoryId: 'c1', filter: null },
      sellingOptions: { selectedDetailOptionIds: 'damaged', isLoading: true },
      ofANewerBuild: { value: 1 },
    }),
    { 'auth.cookies.JSESSIONID': 'A1' },
  )

  expect(await restoreState(initial)).toEqual({
    ...initial,
    isHydrated: true,
    auth: { ...initial.auth, isLoggedIn: true, cookies: { JSESSIONID: 'A1' } },
    payTypes: { ...initial.payTypes, data: [{ id: 'PT.1' }] },
    notifications: { ...initial.notifications, isPushEnabled: true },
    category: { ...initial.category, categoryId: 'c1' },
    ofANewerBuild: { value: 1 },
  })
})

it.each([
  { type: 'TEST2', url: 'https://moved.test/mobileapi2/', restored: environments.TEST2 },
  { type: 'DEBUG', url: 'https://typed.test/mobileapi2/', restored: 'https://typed.test/mobileapi2/' },
  { type: 'RETIRED', url: 'https://gone.test/mobileapi2/', restored: environments.PRODUCTION },
])('takes the address of $type from where it belongs', async ({ type, url, restored }) => {
  await fill(stored({ environment: { type, url } }))
  expect((await restoreState(initial)).environment.url).toBe(restored)
})

it('moves cookies out of the plain text of an older build', async () => {
  await fill(stored({ auth: { isLoggedIn: true, cookies: { envelopeContextId: 'me' } } }))

  expect((await startAndSave()).auth.cookies).toEqual({ envelopeContextId: 'me' })
  expect(await readSecure()).toEqual({ 'auth.cookies.envelopeContextId': 'me' })
})

it.each([
  { flag: 'true', cookies: { JSESSIONID: 'L1' }, isLoggedIn: true, secure: { 'auth.cookies.JSESSIONID': 'L1' } },
  { flag: 'false', cookies: {}, isLoggedIn: false, secure: {} },
  { flag: 'damaged', cookies: {}, isLoggedIn: false, secure: {} },
])('takes over the oldest layout whose flag is $flag', async ({ flag, cookies, isLoggedIn, secure }) => {
  await fill({ is_logged_in: flag }, { JSESSIONID: 'L1' })

  const { auth, isMigrated } = await startAndSave()
  expect({ cookies: auth.cookies, isLoggedIn: auth.isLoggedIn, isMigrated }).toEqual({
    cookies,
    isLoggedIn,
    isMigrated: isLoggedIn,
  })
  expect(await storage.getItem('is_logged_in')).toBeNull()
  expect(await readSecure()).toEqual(secure)
})
