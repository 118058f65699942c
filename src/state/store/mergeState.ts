import type { StoreState } from './SliceBuilder'

/** What was under way when the application stopped is no longer under way. */
const MARKS_OF_ONE_RUN = [
  'isHydrated',
  'isInitialized',
  'isInProgressLogin',
  'isInProgressLogout',
  'isLoading',
  'isValidating',
]

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const mergeField = (key: string, initial: unknown, stored: unknown) =>
  stored === undefined || MARKS_OF_ONE_RUN.includes(key) ? initial : mergeValue(initial, stored)

const mergeValue = (initial: unknown, stored: unknown): unknown => {
  if (isRecord(initial)) {
    const fields = isRecord(stored) ? stored : {}
    const keys = Object.keys({ ...initial, ...fields })
    return Object.fromEntries(keys.map((key) => [key, mergeField(key, initial[key], fields[key])]))
  }
  // Actions never come from storage, and lists must stay lists for the code that walks through them.
  const isFixed = typeof initial === 'function' || (Array.isArray(initial) && !Array.isArray(stored))
  return isFixed ? initial : stored
}

/** Lays the stored values over the initial ones at every depth. */
export const mergeState = (initial: StoreState, stored: unknown) => mergeValue(initial, stored) as StoreState
