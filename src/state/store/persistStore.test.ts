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
