import type { StoreState } from './SliceBuilder'

/** What was under way when the application stopped is no longer under way. */
const MARKS_OF_ONE_RUN = [
  'isHydrated',
  'isInitialized',
  'isInProgressLogin',
  'isSigningIn',
  'isLoading',
  'isValidating',
]

type Fields = Record<string, unknown>

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const mapFields = (fields: Fields, map: (key: string) => unknown) =>
  Object.fromEntries(Object.keys(fields).map((key) => [key, map(key)]))

/**
 * Whether a stored value may take the place of the initial one. An action never comes from storage. An initial null or
 * undefined tells no type, so every value may.
 */
const isOfType = (initial: unknown, stored: unknown) =>
  initial === null ||
  initial === undefined ||
  (typeof initial !== 'function' &&
    typeof initial === typeof stored &&
    Array.isArray(initial) === Array.isArray(stored))

const mergeField = (key: string, initial: unknown, stored: unknown) =>
  stored === undefined || MARKS_OF_ONE_RUN.includes(key) ? initial : mergeValue(initial, stored)

const mergeValue = (initial: unknown, stored: unknown): unknown => {
  if (isRecord(initial)) {
    const fields = isRecord(stored) ? stored : {}
    return mapFields({ ...initial, ...fields }, (key) => mergeField(key, initial[key], fields[key]))
  }
  return isOfType(initial, stored) ? stored : initial
}

/** Lays the stored values over the initial ones at every depth. One whose type has changed gives way to the initial one. */
export const mergeState = (initial: StoreState, stored: unknown) => mergeValue(initial, stored) as StoreState

const keepChanged = (before: unknown, now: unknown, restored: unknown): unknown => {
  if (now === before) {
    return restored
  }
  return isRecord(before) && isRecord(now) && isRecord(restored)
    ? mapFields({ ...restored, ...now }, (key) => keepChanged(before[key], now[key], restored[key]))
    : now
}

/**
 * For a state that could be restored only late: what has changed since `before` stays, the rest comes from storage. A
 * session is taken whole and with its shop. That of a customer who has signed in meanwhile is the newer one.
 */
export const mergeLateState = (before: StoreState, now: StoreState, restored: StoreState): StoreState => {
  const { auth, environment } = now.auth.isLoggedIn || now.environment !== before.environment ? now : restored
  return { ...(keepChanged(before, now, restored) as StoreState), auth, environment }
}
