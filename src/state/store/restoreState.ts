import { EnvType, environments } from '@/core/environments'
import { log } from '@/core/log'
import { sleep } from '@/core/presence'
import { getAndClearLegacyCookies } from './getAndClearLegacyCookies'
import { MixedStateStorage } from './MixedStateStorage'
import { mergeState } from './mergeState'
import type { StoreState } from './SliceBuilder'
import { readCookies, SAVED_COOKIE_PREFIX, writeCookies } from './savedCookies'

export const STORE_KEY = 'ryx-state-storage'
/** Keeps a text that could not be read, because the next save takes its place. */
export const UNREADABLE_STORE_KEY = 'ryx-state-storage-unreadable'

const RETRY_DELAY = 200

/** Start-up goes on whatever storage does: a failure is logged and gives nothing. */
const attempt = async <Result>(name: string, task: () => Promise<Result>) => {
  try {
    return await task()
  } catch (failure) {
    void log.error(`Store restoration: ${name} failed`, failure)
    return undefined
  }
}

/** Storage can be busy or locked for a moment while the phone starts. */
const readTwice = async <Result>(read: () => Promise<Result>) => {
  try {
    return await read()
  } catch {
    await sleep(RETRY_DELAY)
    return read()
  }
}

const parseState = (text: string): unknown => {
  try {
    return JSON.parse(text)?.state
  } catch {
    return undefined
  }
}

const readState = async (initial: StoreState) => {
  const text = await readTwice(() => MixedStateStorage.getItem(STORE_KEY))
  if (text === null) {
    return undefined
  }
  const stored = parseState(text)
  if (typeof stored !== 'object' || stored === null) {
    await MixedStateStorage.setItem(UNREADABLE_STORE_KEY, text)
    throw new Error('The stored text is damaged')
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
  const saved = await attempt('reading the session', () => readTwice(() => readCookies(SAVED_COOKIE_PREFIX)))
  const { auth } = state
  if (!saved || Object.keys(saved).length > 0) {
    return { ...state, auth: { ...auth, cookies: saved ?? {} } }
  }
  // An older build kept the cookies in the plain text, which loses them with the next save.
  await attempt('moving the session', () => writeCookies(auth.cookies))
  return state
}

const withLegacySession = async (state: StoreState): Promise<StoreState> => {
  const cookies = await attempt('taking over the older layout', getAndClearLegacyCookies)
  if (!cookies) {
    return state
  }
  await attempt('saving the older session', () => writeCookies(cookies))
  return { ...state, auth: { ...state.auth, cookies, isLoggedIn: true }, isMigrated: true }
}

/** The state of the last run laid over the initial one. Always ends, and then storage holds the session's cookies. */
export const restoreState = async (initial: StoreState): Promise<StoreState> => {
  const stored = await attempt('reading the state', () => readState(initial))
  if (!stored) {
    // A phone's keychain outlives the application: the cookies of an earlier installation belong to nobody here.
    await attempt('forgetting the session', () => writeCookies({}))
  }
  const restored = stored ? await withCookies(withOwnAddress(stored, initial)) : initial
  return { ...(restored.isMigrated ? restored : await withLegacySession(restored)), isHydrated: true }
}
