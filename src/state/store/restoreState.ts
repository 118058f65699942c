import { EnvType, environments } from '@/core/environments'
import { log } from '@/core/log'
import { noop } from '@/core/presence'
import { isString } from '@/core/texts'
import { getOwnSort } from '../catalogue/categorySorts'
import { keepForNextCustomer, keepForNextShop, NO_SESSION } from '../session/forgetting'
import { leaveOutsideServices, leaveSignInServices } from '../session/leaveOutsideServices'
import { MixedStateStorage } from './MixedStateStorage'
import { isRecord, mergeState } from './mergeState'
import type { StoreState } from './SliceBuilder'
import { areCookiesOf, getAndClearLegacyCookies, hasSession, readCookies, SAVED_COOKIE_PREFIX } from './savedCookies'
import { withSavedLists } from './savedLists'

export const STORE_KEY = 'ryx-state-storage'

const parseState = (text: string): unknown => {
  try {
    return JSON.parse(text)?.state
  } catch {
    return undefined
  }
}

const readState = async (initial: StoreState) => {
  const text = await MixedStateStorage.getItem(STORE_KEY)
  // Older builds kept a copy of a damaged state under this key, with all that it said about the customer.
  void MixedStateStorage.removeItem('ryx-state-storage-unreadable').catch(noop)
  if (text === null) {
    leaveSignInServices()
    return undefined
  }
  const stored = parseState(text)
  if (!isRecord(stored)) {
    void log.error('The stored state is damaged')
    // Google, Facebook and the push service remember a customer whom the application no longer knows.
    leaveOutsideServices()
    return undefined
  }
  const state = mergeState(initial, stored)
  const { category, optionalVersion } = state
  return {
    ...state,
    // The version goes into a header of every call, so it must be a text.
    optionalVersion: isString(optionalVersion) ? optionalVersion : null,
    category: { ...category, sort: { ...category.sort, sortObject: getOwnSort(category.sort.sortObject) } },
  }
}

const withCookies = async (state: StoreState): Promise<StoreState> => {
  if (!(await areCookiesOf(state.environment.url))) {
    return { ...state, auth: { ...state.auth, cookies: {} } }
  }
  const saved = await readCookies(SAVED_COOKIE_PREFIX)
  // An older build kept the cookies in the plain text, which loses them with the next save.
  return hasSession(saved) ? { ...state, auth: { ...state.auth, cookies: saved } } : state
}

/** The addresses belong to the build; only the one that staff typed in is remembered. */
const getOwnEnvironment = ({ environment }: StoreState, initial: StoreState) => {
  if (environment.type === EnvType.DEBUG) {
    return environment
  }
  return Object.hasOwn(environments, environment.type)
    ? { ...environment, url: environments[environment.type] }
    : initial.environment
}

/** Cookies belong to the address that they came from, and without any nobody is signed in. */
const withRightfulSession = (stored: StoreState, initial: StoreState): StoreState => {
  const state = { ...stored, environment: getOwnEnvironment(stored, initial) }
  const { auth } = state
  if (state.environment.url !== stored.environment.url) {
    leaveOutsideServices()
    return { ...keepForNextShop(state, initial), auth: { ...auth, ...NO_SESSION } }
  }
  if (auth.isLoggedIn && !hasSession(auth.cookies)) {
    leaveOutsideServices()
    return { ...keepForNextCustomer(state, initial), auth: { ...auth, ...NO_SESSION } }
  }
  return state
}

const withLegacySession = async (state: StoreState): Promise<StoreState> => {
  const cookies = await getAndClearLegacyCookies()
  return cookies && hasSession(cookies)
    ? { ...state, auth: { ...state.auth, cookies, isLoggedIn: true }, isMigrated: true }
    : state
}

/**
 * The state of the last run laid over the initial one. It fails when storage cannot be read now, which says nothing
 * about what is stored. A missing or damaged text gives the initial state, without cookies: a phone's keychain outlives
 * the application, and those of an earlier installation belong to nobody here.
 */
export const restoreState = async (initial: StoreState): Promise<StoreState> => {
  const stored = await readState(initial)
  const restored = stored ? withRightfulSession(await withSavedLists(await withCookies(stored)), initial) : initial
  return { ...(restored.isMigrated ? restored : await withLegacySession(restored)), isHydrated: true }
}
