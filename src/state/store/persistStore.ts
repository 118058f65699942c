import { AppState } from 'react-native'
import type { StoreApi } from 'zustand'
import { log } from '@/core/log'
import { noop } from '@/core/presence'
import { MixedStateStorage } from './MixedStateStorage'
import { restoreState, STORE_KEY } from './restoreState'
import type { StoreState } from './SliceBuilder'
import { writeCookies } from './savedCookies'

/** Changes that follow each other within this time are saved together. */
const SAVE_DELAY = 100

const serialize = ({ auth, ...state }: StoreState) =>
  JSON.stringify({ state: { ...state, auth: { ...auth, cookies: {} } }, version: 0 })

const createSaver = (store: StoreApi<StoreState>) => {
  let savedText = ''
  let savedCookies = store.getState().auth.cookies

  const saveText = async () => {
    const text = serialize(store.getState())
    if (text !== savedText) {
      await MixedStateStorage.setItem(STORE_KEY, text)
      savedText = text
    }
  }

  const saveCookies = async () => {
    const { cookies } = store.getState().auth
    if (cookies !== savedCookies) {
      await writeCookies(cookies)
      savedCookies = cookies
    }
  }

  return async () => {
    for (const outcome of await Promise.allSettled([saveText(), saveCookies()])) {
      if (outcome.status === 'rejected') {
        void log.error('Could not save the store', outcome.reason)
      }
    }
  }
}

/** Restores the store, and only then begins to save it: an earlier save would overwrite what is to be restored. */
export const persistStore = async (store: StoreApi<StoreState>) => {
  let saveNow = noop
  // Timers stand still in the background, and the system may end the application there.
  AppState.addEventListener('change', () => saveNow())

  store.setState(await restoreState(store.getInitialState()), true)

  const save = createSaver(store)
  let lastSave = Promise.resolve()
  let timer: ReturnType<typeof setTimeout> | undefined

  saveNow = () => {
    clearTimeout(timer)
    timer = undefined
    lastSave = lastSave.then(save)
  }
  const saveSoon = () => {
    timer ??= setTimeout(saveNow, SAVE_DELAY)
  }
  store.subscribe(saveSoon)
  saveSoon()
}
