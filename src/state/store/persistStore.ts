import { AppState } from 'react-native'
import type { StoreApi } from 'zustand'
import { log } from '@/core/log'
import { sleep } from '@/core/presence'
import { forgetCustomerReads, readForNewCustomer } from '../session/forgetting'
import { getHolder } from '../session/holder'
import { MixedStateStorage } from './MixedStateStorage'
import { mergeLateState } from './mergeState'
import { restoreState, STORE_KEY } from './restoreState'
import type { StoreState } from './SliceBuilder'
import { dropUnreadableCookies, writeCookies } from './savedCookies'
import { createListSaver, withoutLists } from './savedLists'

// Zustand's own `persist` writes at every change, also at those before the end of restoration, which would overwrite what is
// to be restored. It also knows one entry only, while here the cookies and the long lists have theirs, in a fixed order.

/** Changes that follow each other within this time are saved together. */
const SAVE_DELAY = 100

/** Storage can be busy for a moment while the phone starts. */
const RETRY_DELAY = 200
/** Storage can also be locked until the customer unlocks the phone for the first time. */
const LATE_RETRY_DELAY = 2000
const MOST_TRIES_IN_USE = 15

const createSaver = (saved: StoreState) => {
  let savedText = ''
  let savedCookies: unknown

  const saveText = async (state: StoreState) => {
    const { auth, ...rest } = withoutLists(state)
    // After the end of a session, its customer is remembered until the application ends, but not on the phone.
    const savedAuth = { ...auth, cookies: {}, customer: auth.isLoggedIn ? auth.customer : null }
    const text = JSON.stringify({ state: { ...rest, auth: savedAuth }, version: 0 })
    if (text !== savedText) {
      await MixedStateStorage.setItem(STORE_KEY, text)
      savedText = text
    }
  }

  const saveCookies = async ({ auth: { cookies }, environment }: StoreState) => {
    if (cookies !== savedCookies) {
      await writeCookies(cookies, environment.url)
      savedCookies = cookies
    }
  }

  const saveLists = createListSaver(saved)

  /**
   * If the application is ended between two steps of a save, it must not come back with the cookies of another customer or
   * another shop.
   */
  let savedOwner = getHolder(saved)
  const dropFormerCookies = async (state: StoreState) => {
    const owner = getHolder(state)
    if (owner !== savedOwner) {
      await writeCookies({}, state.environment.url)
      savedCookies = undefined
      savedOwner = owner
    }
  }

  return async (state: StoreState) => {
    if (state.auth.isSigningIn) {
      // The shop has sent the cookies, but not told yet whose they are. Saved now, they would belong to a guest after a
      // restart.
      return
    }
    for (const save of [saveLists, dropFormerCookies, saveText, saveCookies]) {
      await save(state).catch((failure) => log.error('Could not save the store', failure))
    }
  }
}

/** Keeps the store saved from now on. The result saves it at once. */
const startSaving = (store: StoreApi<StoreState>, saved: StoreState) => {
  const save = createSaver(saved)
  let lastSave = Promise.resolve()
  let timer: ReturnType<typeof setTimeout> | undefined

  const saveNow = () => {
    clearTimeout(timer)
    timer = undefined
    lastSave = lastSave.then(() => save(store.getState()))
    return lastSave
  }
  const saveSoon = () => {
    timer ??= setTimeout(saveNow, SAVE_DELAY)
  }
  store.subscribe(saveSoon)
  saveSoon()
  return saveNow
}

/**
 * The customer goes on as a guest until storage can be read, and then gets everything back. An entry that stays unreadable
 * while he uses the phone is given up, as is a session that another one has replaced.
 */
const restoreLate = async (store: StoreApi<StoreState>) => {
  const before = store.getState()
  let restored: StoreState | undefined
  let triesInUse = 0
  while (!restored) {
    await sleep(LATE_RETRY_DELAY)
    // In the background the phone may still be locked.
    triesInUse += AppState.currentState === 'active' ? 1 : 0
    if (triesInUse >= MOST_TRIES_IN_USE || store.getState().auth.isLoggedIn) {
      await dropUnreadableCookies()
    }
    restored = await restoreState(store.getInitialState()).catch(() => undefined)
  }
  forgetCustomerReads()
  store.setState(mergeLateState(before, store.getState(), restored), true)
  void readForNewCustomer()
  return restored
}

let saveNow: () => Promise<void> = async () => {}

/** Saves what must not get lost, even if the application is ended right now. */
export const saveStore = () => saveNow()

/** Restores the store, and only then begins to save it: an earlier save would overwrite what is to be restored. */
export const persistStore = async (store: StoreApi<StoreState>) => {
  // Timers stand still in the background, and the system may end the application there.
  AppState.addEventListener('change', () => void saveNow())

  const initial = store.getInitialState()
  const restored = await restoreState(initial)
    .catch(() => sleep(RETRY_DELAY).then(() => restoreState(initial)))
    .catch((failure) => void log.error('The stored state cannot be read now', failure))

  store.setState(restored ?? { ...initial, isHydrated: true }, true)
  saveNow = startSaving(store, restored ?? (await restoreLate(store)))
}
