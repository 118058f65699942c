import type { Cache, useSWRConfig } from 'swr'

type Mutate = ReturnType<typeof useSWRConfig>['mutate']
/** Says whether the read of a full address is meant, whatever else its key holds. */
type Belongs = (url: string) => boolean
type ReadUnderWay = { url: string; isDropped: boolean }

/**
 * The prefix under which swr keeps an endless list beside its single pages. It and the mark below can go when `mutate` with a
 * filter reaches endless lists too, and reads all their pages again.
 */
const ENDLESS_LIST = '$inf$'

const isEndlessList = (key: string) => key.startsWith(ENDLESS_LIST)

let connection: { cache: Cache; mutate: Mutate } | null = null
let isDropping = false
const readsUnderWay = new Set<ReadUnderWay>()

/** The address in a cache key: searches and endless lists wrap it into more. */
const getUrl = (key: string) => key.replace(ENDLESS_LIST, '').replace(/^@"/, '').split('"', 1).join()

const getKeys = (belongs: Belongs) => [...(connection?.cache.keys() ?? [])].filter((key) => belongs(getUrl(key)))

/**
 * `data/` owns the cache and calls this, because `api/` and `state/` may not import from there. The result disconnects it.
 */
export const connectReadCache = (cache: Cache, mutate: Mutate) => {
  connection = { cache, mutate }
  return () => {
    connection = null
  }
}

export const isBeingRead = (key: string) => !!connection?.cache.get(key)?.isValidating

/** Whether the cache holds an answer, or is asking for one. */
export const isReadKnown = (key: string) => getKnownAnswer(key) !== undefined || isBeingRead(key)

/** Whether the last reading has failed. It stays true until the next one has ended. */
export const hasReadFailed = (key: string) => !!connection?.cache.get(key)?.error

/** For code that changes a cached answer together with its write. */
export const getKnownAnswer = (key: string) => connection?.cache.get(key)?.data

/** All readers get the answer at once. Reads that began before are dropped, because they may bring the old one. */
export const setKnownAnswer = (key: string, answer: unknown) => {
  void connection?.mutate(key, answer, { revalidate: false })
}

/** An endless list fetches only missing pages unless this mark asks for all of them. */
export const markForRereading = (listKey: string) => {
  const list = connection?.cache.get(listKey)
  if (list) {
    const marked = { ...list, _i: true }
    connection?.cache.set(listKey, marked)
  }
}

/** Reads an address again when a screen shows it, else when one asks for it next. */
const revalidateKey = async (key: string) => {
  await connection?.mutate(key)
}

export const revalidateReads = async (belongs: Belongs) => {
  const keys = getKeys(belongs)
  keys.filter(isEndlessList).forEach(markForRereading)
  await Promise.all(keys.map(revalidateKey))
}

/**
 * All readers get the changed answers at once. An endless list holds one for each page. A first answer that is on its way may
 * not have the change, so it is asked for again.
 */
export const changeKnownAnswers = <Answer>(belongs: Belongs, change: (answer: Answer) => Answer) => {
  for (const key of getKeys(belongs)) {
    const known = getKnownAnswer(key)
    if (known) {
      setKnownAnswer(key, isEndlessList(key) ? known.map((page?: Answer) => page && change(page)) : change(known))
    } else if (isBeingRead(key)) {
      void revalidateKey(key)
    }
  }
}

/** While it is true, no read may start. */
export const isDroppingReads = () => isDropping

/** Forgets what was read, endless lists included, and whatever is still being read. Nothing is read again. */
export const dropReads = (belongs: Belongs) => {
  const keys = getKeys(belongs)
  for (const read of readsUnderWay) {
    read.isDropped ||= belongs(read.url)
  }
  // Only a revalidating mutation makes the cache forget that it has just asked the server. Without that the next
  // customer's first read would be taken for a repetition of this one, so the revalidation itself is held back.
  isDropping = true
  for (const key of keys) {
    void connection?.mutate(key, undefined)
  }
  isDropping = false
  for (const key of keys) {
    // A reader that keeps its key must not seem to be loading.
    connection?.cache.set(key, { isValidating: false, isLoading: false })
  }
}

/**
 * Runs a read that can be dropped meanwhile. Its late answer must not reach the cache then, so it gives undefined, which the
 * cache takes for no answer.
 */
export const runDroppableRead = async <Answer>(url: string, read: () => Promise<Answer | undefined>) => {
  const underWay: ReadUnderWay = { url, isDropped: false }
  readsUnderWay.add(underWay)
  const answer = await read().finally(() => readsUnderWay.delete(underWay))
  return (underWay.isDropped ? undefined : answer) as Answer
}

/** Whether nobody wants the answer of a read that still stands in line. */
export const isReadDropped = (url: string) => {
  const reads = [...readsUnderWay].filter((read) => read.url === url)
  return reads.length > 0 && reads.every(({ isDropped }) => isDropped)
}
