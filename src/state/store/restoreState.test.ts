import '../../../tests/phone'
import { createStore } from 'zustand'
import { environments } from '@/core/environments'
import { sleep } from '@/core/presence'
import { push } from '@/platform/services/push'
import { googleSignIn } from '@/platform/signIn/google'
import { secureStorage } from '@/platform/storage/secureStorage'
import { storage } from '@/platform/storage/storage'
import { CATEGORY_SORTS } from '../catalogue/categorySorts'
import { persistStore } from './persistStore'
import { restoreState, STORE_KEY } from './restoreState'
import type { StoreState } from './SliceBuilder'
import { storeRestoration, useStore } from './useStore'

const initial = useStore.getInitialState()
const NAMES = ['JSESSIONID', 'envelopeContextId', 'BIGipServerryx-dynamic-pool']
const SECURE_KEYS = NAMES.flatMap((name) => [name, `auth.cookies.${name}`])

const fill = async (plain: Record<string, string | undefined>, secure: Record<string, string> = {}) => {
  for (const key of [STORE_KEY, 'is_logged_in', 'ryx-session-address']) {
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
  await jest.advanceTimersByTimeAsync(SAVED)
  return store.getState()
}

beforeAll(async () => {
  // The application's own store restores and saves itself too.
  await storeRestoration
  await sleep(SAVED)
})
beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

it.each([
  { when: 'nothing is stored', text: undefined, pushCalls: 0 },
  { when: 'the text is damaged', text: '{"state":{"auth":', pushCalls: 1 },
  { when: 'the text holds no state', text: '"gone"', pushCalls: 1 },
])('starts anew when $when, without the session of an earlier installation', async ({ text, pushCalls }) => {
  await fill({ [STORE_KEY]: text }, { 'auth.cookies.JSESSIONID': 'old' })
  jest.mocked(push.logout).mockClear()
  jest.mocked(googleSignIn.signOut).mockClear()

  expect(await startAndSave()).toEqual({ ...initial, isHydrated: true })
  expect(await readSecure()).toEqual({})
  expect(googleSignIn.signOut).toHaveBeenCalledTimes(1)
  // Any call registers the phone with the push service.
  expect(push.logout).toHaveBeenCalledTimes(pushCalls)
})

it('restores the stored values, except for those of another type, and nothing as still under way', async () => {
  await fill(
    stored({
      auth: { isLoggedIn: true, isInProgressLogin: true, cookies: {} },
      payTypes: { data: [{ id: 'PT.1' }], isValidating: true },
      notifications: { isInitialized: true, isPushEnabled: true },
      category: { categoryId: 'c1', filter: null },
      sellingOptions: { selectedDetailOptionIds: 'damaged', isLoading: true },
      heureka: { consent: { since: 1 } },
      adBanner: { hash: null, timeToReveal: '5' },
      optionalVersion: { number: 9 },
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
  { type: 'TEST2', url: environments.TEST2, restored: environments.TEST2, isLoggedIn: true },
  { type: 'TEST2', url: 'https://moved.test/mobileapi2/', restored: environments.TEST2, isLoggedIn: false },
  { type: 'DEBUG', url: 'https://typed.test/api/', restored: 'https://typed.test/api/', isLoggedIn: true },
  { type: 'toString', url: 'https://gone.test/mobileapi2/', restored: environments.PRODUCTION, isLoggedIn: false },
  { type: 'toString', url: environments.PRODUCTION, restored: environments.PRODUCTION, isLoggedIn: true },
])('restores the environment $type stored with $url, and its session only for the same address', async (change) => {
  const { type, url, restored, isLoggedIn } = change
  await fill(stored({ environment: { type, url }, auth: { isLoggedIn: true }, heureka: { consent: false } }), {
    'auth.cookies.JSESSIONID': 'A1',
  })
  expect(await restoreState(initial)).toMatchObject({
    environment: { type: type === 'toString' ? 'PRODUCTION' : type, url: restored },
    auth: { isLoggedIn, cookies: isLoggedIn ? { JSESSIONID: 'A1' } : {} },
    heureka: { consent: !isLoggedIn },
  })
})

it('restores no cookies that were saved for another shop', async () => {
  const url = environments.TEST2
  const state = stored({ environment: { type: 'TEST2', url }, auth: { isLoggedIn: true } })
  await fill({ ...state, 'ryx-session-address': environments.PRODUCTION }, { 'auth.cookies.JSESSIONID': 'A1' })
  expect((await restoreState(initial)).auth).toMatchObject({ isLoggedIn: false, cookies: {} })
})

it('signs nobody in without cookies, and leaves nothing of that customer', async () => {
  await fill(stored({ auth: { isLoggedIn: true }, orderNote: { data: { note: 'Zvoňte' } }, optionalVersion: '9' }))
  const { auth, orderNote, optionalVersion } = await restoreState(initial)
  expect({ isLoggedIn: auth.isLoggedIn, note: orderNote.data.note, optionalVersion }).toEqual({
    isLoggedIn: false,
    note: '',
    optionalVersion: '9',
  })
})

/** A value with its enumerations as their texts. */
type Whole<Value> = Value extends string
  ? `${Value}`
  : Value extends object
    ? { [Key in keyof Value]: Whole<Value[Key]> }
    : Value

/** What is missing here has its initial value. A list and a record that may be null have none, so they must be complete. */
type Stored<State> = {
  [Key in keyof State]?: State[Key] extends unknown[]
    ? Whole<State[Key]>
    : State[Key] extends object
      ? Stored<State[Key]>
      : Whole<State[Key]>
}

/**
 * The state as phones hold it since the first build. If it no longer fits, a stored value has got another form, which would
 * break pages for good. Leave this as it is, and convert the value when it is restored.
 */
const FIRST_BUILD: Stored<StoreState> = {
  auth: { isLoggedIn: true, personNumber: 2, cookies: {} },
  environment: { type: 'PRODUCTION', url: environments.PRODUCTION },
  optionalVersion: null,
  selectedDelivery: {
    kind: 'postOffice',
    data: { id: 'p1', name: 'Pošta 1', street: 'Dlouhá 1', price: 99, deliveryId: '17' },
  },
  payTypes: { selectedPayType: { id: 'PT.1', paymentCode: 'a', name: 'Hotově' } },
  heureka: { consent: false },
  marketing: { consent: true },
  notifications: { permissionAskStatus: 'RESOLVED', isPushEnabled: false },
  category: {
    sort: { tileVariant: 'TWO_VERTICAL' },
    filter: {
      filters: [{ id: 'maker', name: 'Výrobce', type: 'STRING', values: [{ id: 'm1', name: 'Varnik', count: 3 }] }],
    },
  },
  pickupPoints: { history: { searches: ['Dlouhá 1, Brno'] } },
  orderNote: { data: { note: 'Zvoňte', customerCode: 'A', cardPaidOrders: [{ date: 1, orderNumber: '1001' }] } },
}

it('still opens what the first build has stored', async () => {
  await fill(stored(FIRST_BUILD), { 'auth.cookies.JSESSIONID': 'A1' })
  expect(await restoreState(initial)).toMatchObject({
    ...FIRST_BUILD,
    auth: { isLoggedIn: true, personNumber: 2, cookies: { JSESSIONID: 'A1' } },
  })
})

it.each([
  { id: 'PRICE_HIGHEST', restored: CATEGORY_SORTS.PRICE_HIGHEST },
  { id: 'toString', restored: CATEGORY_SORTS.DEFAULT },
])('restores the sort $id as this build knows it', async ({ id, restored }) => {
  const sortObject = { id, sort: id, text: 'Od nejdražších', value: 'OLD_PRICE', direction: 'ASC' }
  await fill(stored({ category: { sort: { sortObject } } }))
  expect((await restoreState(initial)).category.sort.sortObject).toEqual(restored)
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
