import { EnvType, environments } from '@/core/environments'
import { log } from '@/core/log'
import { isString } from '@/core/texts'
import { getOrderOwner, getOrderSession } from '../order/createSentOrderSlice'
import { keepOfPhone, keepOfShop, NOBODY } from '../session/forgetting'
import { leaveOutsideServices } from '../session/leaveOutsideServices'
import { MixedStateStorage } from './MixedStateStorage'
import { isRecord, mergeState } from './mergeState'
import type { StoreState } from './SliceBuilder'
import { areCookiesOf, getAndClearLegacyCookies, hasSession, readCookies, SAVED_COOKIE_PREFIX } from './savedCookies'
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
  const state = mergeState(initial, stored)
  // It goes into a header of every call.
  return { ...state, optionalVersion: isString(state.optionalVersion) ? state.optionalVersion : null }
}

/** An older build kept no more of an unanswered order than a mark, which it took away with the session. */
const upgradeSentOrder = (state: StoreState): StoreState => {
  const { isUnanswered, ...orderNote }: StoreState['orderNote'] & { isUnanswered?: unknown } = state.orderNote
  if (isUnanswered !== true) {
    return { ...state, orderNote }
  }
  const session = getOrderSession(state)
  const record = { ...getOrderOwner(state), session, sentAt: 0, content: '', total: 0, payTypeId: '' }
  return { ...state, orderNote, sentOrder: { ...state.sentOrder, record } }
}

/**
 * A value that gets another form gets another name too. The stored one is still there under its old name, and is rewritten
 * here for as long as phones may hold it.
 */
const UPGRADES = [upgradeSentOrder]

const upgrade = (state: StoreState) => UPGRADES.reduce((upgraded, change) => change(upgraded), state)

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
    return { ...keepOfPhone(state, initial), auth: { ...auth, ...NOBODY } }
  }
  if (auth.isLoggedIn && !hasSession(auth.cookies)) {
    leaveOutsideServices()
    return { ...keepOfShop(state, initial), auth: { ...auth, ...NOBODY } }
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
  if (!stored) {
    // They remember a customer whom the application no longer knows.
    leaveOutsideServices()
  }
  const restored = stored
    ? upgrade(withRightfulSession(await withSavedLists(await withCookies(stored)), initial))
    : initial
  return { ...(restored.isMigrated ? restored : await withLegacySession(restored)), isHydrated: true }
}
