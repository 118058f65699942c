import { EnvType, environments } from '@/core/environments'
import { log } from '@/core/log'
import { getAndClearLegacyCookies } from './getAndClearLegacyCookies'
import { MixedStateStorage } from './MixedStateStorage'
import { isRecord, mergeState } from './mergeState'
import type { StoreState } from './SliceBuilder'
import { readCookies, SAVED_COOKIE_PREFIX } from './savedCookies'
import { withSavedLists } from './savedLists'

export const STORE_KEY = 'ryx-state-storage'
/** Keeps a damaged text, because the next save takes its place. */
export const UNREADABLE_STORE_KEY = 'ryx-state-storage-unreadable'

const parseState = (text: string): unknown => {
  try {
    return JSON.parse(text)?.state
  } catch {
    return undefined
  }
}

const readState = async (initial: StoreState) => {
  const text = await MixedStateStorage.getItem(STORE_KEY)
  if (text === null) {
    return undefined
  }
  const stored = parseState(text)
  if (!isRecord(stored)) {
    await MixedStateStorage.setItem(UNREADABLE_STORE_KEY, text)
    void log.error('The stored state is damaged')
    return undefined
  }
  return mergeState(initial, stored)
}

/** The addresses belong to the build; only the one that staff typed in is remembered. */
const withOwnAddress = (state: StoreState, { environment: standard }: StoreState): StoreState => {
  const { environment } = state
  if (environment.type === EnvType.DEBUG) {
    return state
  }
  const url = environments[environment.type]
  return { ...state, environment: url === undefined ? standard : { ...environment, url } }
}

const withCookies = async (state: StoreState): Promise<StoreState> => {
  const saved = await readCookies(SAVED_COOKIE_PREFIX)
  // An older build kept the cookies in the plain text, which loses them with the next save.
  return Object.keys(saved).length > 0 ? { ...state, auth: { ...state.auth, cookies: saved } } : state
}

const withLegacySession = async (state: StoreState): Promise<StoreState> => {
  const cookies = await getAndClearLegacyCookies()
  return cookies ? { ...state, auth: { ...state.auth, cookies, isLoggedIn: true }, isMigrated: true } : state
}

/**
 * The state of the last run laid over the initial one. It fails when storage cannot be read now, which says nothing
 * about what is stored. A missing or damaged text gives the initial state, without cookies: a phone's keychain outlives
 * the application, and those of an earlier installation belong to nobody here.
 */
export const restoreState = async (initial: StoreState): Promise<StoreState> => {
  const stored = await readState(initial)
  const restored = stored ? await withSavedLists(await withCookies(withOwnAddress(stored, initial))) : initial
  return { ...(restored.isMigrated ? restored : await withLegacySession(restored)), isHydrated: true }
}
