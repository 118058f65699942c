import '../../../tests/phone'
import { AppState } from 'react-native'
import { createStore } from 'zustand'
import { sleep } from '@/core/presence'
import { secureStorage } from '@/platform/storage/secureStorage'
import { storage } from '@/platform/storage/storage'
import { persistStore } from './persistStore'
import { STORE_KEY } from './restoreState'
import type { StoreState } from './SliceBuilder'
import { storeRestoration, useStore } from './useStore'

const SAVED = 200
const SECOND = 1000

/** The application's store as it is right after a start. */
const start = () => {
  const store = createStore<StoreState>(() => useStore.getInitialState())
  return { store, restored: persistStore(store) }
}

const countWrites = () => jest.mocked(storage.setItem).mock.calls.filter(([key]) => key === STORE_KEY).length

const change = (store: ReturnType<typeof start>['store'], optionalVersion: string) =>
  store.setState({ optionalVersion })

const pass = (milliseconds = SAVED) => jest.advanceTimersByTimeAsync(milliseconds)

beforeAll(async () => {
  // The application's own store restores and saves itself too.
  await storeRestoration
  await sleep(SAVED)
})
beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(async () => {
  await pass()
  jest.useRealTimers()
})

it('writes changes that follow each other once, the last state of all, and finds it after a restart', async () => {
  const { store, restored } = start()
  await restored
  await pass()
  const before = countWrites()

  for (let version = 1; version <= 50; version += 1) {
    change(store, String(version))
  }
  await pass()
  expect(countWrites() - before).toBe(1)

  const next = start()
  // Whatever is changed before the end of restoration must not overwrite what is stored.
  change(next.store, 'too early')
  await next.restored
  expect(next.store.getState().optionalVersion).toBe('50')
})

it('keeps cookies in secure storage alone, from when their customer is known to the end of his session', async () => {
  const { store, restored } = start()
  await restored
  const { auth } = store.getState()

  store.setState({ auth: { ...auth, isSigningIn: true, cookies: { JSESSIONID: 'secret-1' } } })
  await pass()
  expect(await secureStorage.getItem('auth.cookies.JSESSIONID')).toBeNull()

  store.setState({ auth: { ...auth, isLoggedIn: true, cookies: { JSESSIONID: 'secret-1' } } })
  await pass()
  expect(await secureStorage.getItem('auth.cookies.JSESSIONID')).toBe('secret-1')
  expect(await storage.getItem(STORE_KEY)).not.toContain('secret-1')

  store.setState({ auth: { ...auth, cookies: {} } })
  await pass()
  expect(await secureStorage.getItem('auth.cookies.JSESSIONID')).toBeNull()
})

it('saves again after a failed save', async () => {
  const { store, restored } = start()
  await restored
  await pass()

  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('full'))
  change(store, 'lost')
  await pass()
  change(store, 'kept')
  await pass()
  expect(await storage.getItem(STORE_KEY)).toContain('"optionalVersion":"kept"')
})

const LIST_KEY = 'ryx-state-pickupPointsCoords'

it('keeps no former list where the new one cannot be saved', async () => {
  const { store, restored } = start()
  await restored
  const setData = (id: string) =>
    store.setState(({ pickupPointsCoords }) => ({
      pickupPointsCoords: { ...pickupPointsCoords, data: { RYX: [{ id, latitude: 50, longitude: 14 }] } },
    }))
  setData('former')
  await pass()
  expect(await storage.getItem(LIST_KEY)).toContain('former')

  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('too long'))
  setData('new')
  await pass()
  expect(await storage.getItem(LIST_KEY)).toBeNull()
})

it('keeps the long lists of the server apart and writes them only when they change', async () => {
  const { store, restored } = start()
  await restored
  const data = { RYX: [{ id: 'b1', latitude: 49.2, longitude: 16.6 }] }
  store.setState(({ pickupPointsCoords }) => ({ pickupPointsCoords: { ...pickupPointsCoords, data } }))
  await pass()
  jest.mocked(storage.setItem).mockClear()
  change(store, 'small change')
  await pass()

  expect(jest.mocked(storage.setItem).mock.calls.map(([key]) => key)).toEqual([STORE_KEY])
  expect(await storage.getItem(STORE_KEY)).not.toContain('b1')

  const next = start()
  await next.restored
  expect(next.store.getState().pickupPointsCoords.data).toEqual(data)

  // When a saved list cannot be read back, only this list is lost.
  await storage.setItem(LIST_KEY, '{"RYX":[')
  const last = start()
  await last.restored
  expect(last.store.getState()).toMatchObject({
    optionalVersion: 'small change',
    pickupPointsCoords: { data: undefined },
  })
})

describe('while storage cannot be read', () => {
  const customer = { isLoggedIn: true, cookies: { JSESSIONID: 'jana' } }
  const lock = (facility: typeof storage) => {
    const read = jest.mocked(facility.getItem).getMockImplementation()
    jest.mocked(facility.getItem).mockRejectedValue(new Error('locked'))
    return () => jest.mocked(facility.getItem).mockImplementation(read)
  }

  beforeEach(async () => {
    const state = { auth: { isLoggedIn: true }, optionalVersion: '9.9', heureka: { consent: false } }
    await storage.setItem(STORE_KEY, JSON.stringify({ state }))
    await secureStorage.setItem('auth.cookies.JSESSIONID', 'jana')
  })

  it.each([
    { what: 'plain storage', facility: storage },
    { what: 'secure storage', facility: secureStorage },
  ])('goes on as a guest without touching $what, and brings everything back later', async ({ facility }) => {
    const unlock = lock(facility)
    const { store } = start()
    await pass(SECOND)
    expect(store.getState()).toMatchObject({ isHydrated: true, auth: { isLoggedIn: false } })

    jest.mocked(storage.setItem).mockClear()
    jest.mocked(secureStorage.setItem).mockClear()
    jest.mocked(secureStorage.removeItem).mockClear()
    const { auth, marketing } = store.getState()
    store.setState({ auth: { ...auth, cookies: { JSESSIONID: 'guest' } }, marketing: { ...marketing, consent: true } })
    change(store, 'changed meanwhile')
    await pass(60 * SECOND)
    expect(storage.setItem).not.toHaveBeenCalled()
    expect(secureStorage.setItem).not.toHaveBeenCalled()
    expect(secureStorage.removeItem).not.toHaveBeenCalled()

    unlock()
    await pass(5 * SECOND)
    expect(store.getState()).toMatchObject({
      auth: customer,
      heureka: { consent: false },
      marketing: { consent: true },
      optionalVersion: 'changed meanwhile',
    })
    expect(await storage.getItem(STORE_KEY)).toContain('changed meanwhile')
  })

  it('keeps the customer who has signed in meanwhile', async () => {
    const unlock = lock(storage)
    const { store } = start()
    await pass(SECOND)
    const { auth } = store.getState()
    store.setState({ auth: { ...auth, isLoggedIn: true, cookies: { JSESSIONID: 'petr' } } })
    unlock()
    await pass(5 * SECOND)

    expect(store.getState()).toMatchObject({ optionalVersion: '9.9', auth: { cookies: { JSESSIONID: 'petr' } } })
    expect(await secureStorage.getItem('auth.cookies.JSESSIONID')).toBe('petr')
  })

  it.each([
    { when: 'the phone has been in use for half a minute', phone: 'active', signIn: false, givesUp: true },
    { when: 'somebody has signed in', phone: 'background', signIn: true, givesUp: true },
    { when: 'the phone may still be locked', phone: 'background', signIn: false, givesUp: false },
  ] as const)(
    'gives up a cookie that can never be decrypted, and saves again, when $when: $givesUp',
    async (change) => {
      AppState.currentState = change.phone
      const read = jest.mocked(secureStorage.getItem).getMockImplementation()
      jest.mocked(secureStorage.getItem).mockImplementation(async (key) => {
        const text = await read?.(key)
        if (text === 'jana') throw new Error('The key is gone')
        return text ?? null
      })
      const { store } = start()
      await pass(SECOND)
      if (change.signIn) {
        const { auth } = store.getState()
        store.setState({ auth: { ...auth, isLoggedIn: true, cookies: { JSESSIONID: 'petr' } } })
      }
      await pass(40 * SECOND)
      jest.mocked(secureStorage.getItem).mockImplementation(read)

      const saved = change.signIn ? 'petr' : null
      expect(await secureStorage.getItem('auth.cookies.JSESSIONID')).toBe(change.givesUp ? saved : 'jana')
      expect(store.getState()).toMatchObject({
        auth: { isLoggedIn: change.signIn },
        optionalVersion: change.givesUp ? '9.9' : null,
      })
    },
  )
})
