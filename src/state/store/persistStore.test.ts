import '../../../tests/phone'
import { createStore } from 'zustand'
import { sleep } from '@/core/presence'
import { secureStorage } from '@/platform/storage/secureStorage'
import { storage } from '@/platform/storage/storage'
import { persistStore } from './persistStore'
import { STORE_KEY } from './restoreState'
import type { StoreState } from './SliceBuilder'
import { useStore } from './useStore'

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

beforeAll(() => sleep(SAVED))

it('writes changes that follow each other once, the last state of all, and finds it after a restart', async () => {
  const { store, restored } = start()
  await restored
  await sleep(SAVED)
  const before = countWrites()

  for (let version = 1; version <= 50; version += 1) {
    change(store, String(version))
  }
  await sleep(SAVED)
  expect(countWrites() - before).toBe(1)

  const next = start()
  // Whatever is changed before the end of restoration must not overwrite what is stored.
  change(next.store, 'too early')
  await next.restored
  expect(next.store.getState().optionalVersion).toBe('50')
})

it('keeps cookies in secure storage alone and forgets them with the session', async () => {
  const { store, restored } = start()
  await restored
  const { auth } = store.getState()

  store.setState({ auth: { ...auth, isLoggedIn: true, cookies: { JSESSIONID: 'secret-1' } } })
  await sleep(SAVED)
  expect(await secureStorage.getItem('auth.cookies.JSESSIONID')).toBe('secret-1')
  expect(await storage.getItem(STORE_KEY)).not.toContain('secret-1')

  store.setState({ auth: { ...auth, cookies: {} } })
  await sleep(SAVED)
  expect(await secureStorage.getItem('auth.cookies.JSESSIONID')).toBeNull()
})

it('saves again after a failed save', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const { store, restored } = start()
  await restored
  await sleep(SAVED)

  jest.mocked(storage.setItem).mockRejectedValueOnce(new Error('full'))
  change(store, 'lost')
  await sleep(SAVED)
  change(store, 'kept')
  await sleep(SAVED)
  expect(await storage.getItem(STORE_KEY)).toContain('"optionalVersion":"kept"')
})

const LIST_KEY = 'ryx-state-pickupPointsCoords'

it('keeps the long lists of the server apart and writes them only when they change', async () => {
  const { store, restored } = start()
  await restored
  const data = { RYX: [{ id: 'b1', latitude: 49.2, longitude: 16.6 }] }
  store.setState(({ pickupPointsCoords }) => ({ pickupPointsCoords: { ...pickupPointsCoords, data } }))
  await sleep(SAVED)
  jest.mocked(storage.setItem).mockClear()
  change(store, 'small change')
  await sleep(SAVED)

  expect(jest.mocked(storage.setItem).mock.calls.map(([key]) => key)).toEqual([STORE_KEY])
  expect(await storage.getItem(STORE_KEY)).not.toContain('b1')

  const next = start()
  await next.restored
  expect(next.store.getState().pickupPointsCoords.data).toEqual(data)

  // What is too long to be read back costs no more than this list.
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
    jest.spyOn(console, 'error').mockImplementation(() => {})
    jest.useFakeTimers()
    const state = { auth: { isLoggedIn: true }, optionalVersion: '9.9', heureka: { consent: false } }
    await storage.setItem(STORE_KEY, JSON.stringify({ state }))
    await secureStorage.setItem('auth.cookies.JSESSIONID', 'jana')
  })
  afterEach(() => jest.useRealTimers())

  it.each([
    { what: 'plain storage', facility: storage },
    { what: 'secure storage', facility: secureStorage },
  ])('goes on as a guest without touching $what, and brings everything back later', async ({ facility }) => {
    const unlock = lock(facility)
    const { store } = start()
    await jest.advanceTimersByTimeAsync(SECOND)
    expect(store.getState()).toMatchObject({ isHydrated: true, auth: { isLoggedIn: false } })

    jest.mocked(storage.setItem).mockClear()
    jest.mocked(secureStorage.setItem).mockClear()
    jest.mocked(secureStorage.removeItem).mockClear()
    const { auth, marketing } = store.getState()
    store.setState({ auth: { ...auth, cookies: { JSESSIONID: 'guest' } }, marketing: { ...marketing, consent: true } })
    change(store, 'changed meanwhile')
    await jest.advanceTimersByTimeAsync(60 * SECOND)
    expect(storage.setItem).not.toHaveBeenCalled()
    expect(secureStorage.setItem).not.toHaveBeenCalled()
    expect(secureStorage.removeItem).not.toHaveBeenCalled()

    unlock()
    await jest.advanceTimersByTimeAsync(5 * SECOND)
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
    await jest.advanceTimersByTimeAsync(SECOND)
    const { auth } = store.getState()
    store.setState({ auth: { ...auth, isLoggedIn: true, cookies: { JSESSIONID: 'petr' } } })
    unlock()
    await jest.advanceTimersByTimeAsync(5 * SECOND)

    expect(store.getState()).toMatchObject({ optionalVersion: '9.9', auth: { cookies: { JSESSIONID: 'petr' } } })
    expect(await secureStorage.getItem('auth.cookies.JSESSIONID')).toBe('petr')
  })
})
