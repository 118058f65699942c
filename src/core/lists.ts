/** Shared, so that "no entries" is the same value on every drawing. */
export const EMPTY_ARRAY: never[] = []

export const isArray = (value: unknown): value is unknown[] => Array.isArray(value)

/** @public Unused so far. */
export const isEmptyArray = (list: readonly unknown[]) => list.length === 0

export const isFulfilledArray = <T>(value: readonly T[] | null | undefined): value is readonly [T, ...T[]] =>
  Array.isArray(value) && value.length > 0

export const addOrRemove = <T>(list: readonly T[], item: T) =>
  list.includes(item) ? list.filter((element) => element !== item) : [...list, item]

/** @public Unused so far. Only `true` itself counts, and an empty list has nothing against it. */
export const checkIfAllTrue = (list: readonly unknown[]) => list.every((element) => element === true)

/** @public Unused so far. Only `true` itself counts. */
export const checkIfSomeTrue = (list: readonly unknown[]) => list.includes(true)

/** @public Unused so far. Only `false` itself counts: what is missing is not denied. */
export const checkIfSomeFalse = (list: readonly unknown[]) => list.includes(false)

export const includes = <T>(list: readonly T[], value: T) => list.includes(value)

/** @public Unused so far. */
export const checkIfInArray = includes

/** Compares length and membership only: order and repetitions do not count. */
export const checkIsEqual = <T>(first: readonly T[], second: readonly T[]) =>
  first.length === second.length && first.every((element) => second.includes(element))

/**
 * Keeps the first item of each id. When a record is added while a list is read, the others move on to the next page and come
 * twice.
 */
export const getObjectsWithUniqueIds = <Item extends { id: string }>(list: readonly Item[]) => {
  const ids = new Set<string>()
  return list.filter(({ id }) => {
    const isNew = !!id && !ids.has(id)
    ids.add(id)
    return isNew
  })
}

export const findInArray = <T, K extends keyof T>(list: readonly T[], field: K, value: T[K]) =>
  list.find((element) => element[field] === value)

/** @public Unused so far. Whether a record with that value is in the list. */
export const isInArray = <T, K extends keyof T>(list: readonly T[], field: K, value: T[K]) =>
  list.some((element) => element[field] === value)

/** @public Unused so far. */
export const preFindInArray =
  <T, K extends keyof T, F>(list: readonly T[], field: K, fallback: F) =>
  (value: T[K]): T | F =>
    findInArray(list, field, value) ?? fallback

/** The first element of the list that is among the candidates: the list gives the order of preference. */
export const findOne = <T>(candidates: readonly T[], list: readonly T[]) =>
  list.find((element) => candidates.includes(element))

/** @public Unused so far. */
export const flatMap = <T, R>(operation: (element: T) => R | readonly R[], list: readonly T[]): R[] =>
  list.flatMap((element) => operation(element))

export const generateKeyArray = (length: number) => Array.from({ length }, (_, index) => index)

/** @public Unused so far. Keeps the texts of the list as literal types. */
export const makeStringLitArray = <T extends string>(list: T[]) => list

export const objectKeysToArray = <T extends object>(record: T) => Object.keys(record) as (keyof T)[]

/** @public Unused so far. Items of unknown ids come last, in their own order. */
export const sortArrayWithIdsArray = <T, K extends keyof T>(ids: readonly T[K][], items: readonly T[], field: K) => {
  const places = new Map(ids.map((id, place) => [id, place]))
  const getPlace = (item: T) => places.get(item[field]) ?? ids.length
  return [...items].sort((first, second) => getPlace(first) - getPlace(second))
}
