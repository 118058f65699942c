import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useRef } from 'react'
import type { CachedApiOptions } from '@/api/CACHED_API'
import { getKnownAnswer, hasReadFailed, isBeingRead } from '@/api/readCache'
import { TimeUtils } from '@/core/TimeUtils'
import { isScreenShown, onFreshLook } from './screenPresence'

type Reread = () => Promise<unknown>
type Read = { error: unknown; mutate: Reread }

const DEFAULT_FOCUS_THROTTLE = 5 * TimeUtils.second
const FAILURE_PAUSE = 5 * TimeUtils.second
const KNOWN_REST = 30 * TimeUtils.second

const lastReadings = new Map<string, number>()
const rereadingKeys = new Set<string>()

/** Also called by code that reads without these hooks, so that they do not read the same again soon. */
export const noteReading = (key: string) => lastReadings.set(key, Date.now())

const getReadingAge = (key: string) => TimeUtils.getAge(lastReadings.get(key))

/** Many components hold the same read, but the server is asked once for all of them. */
const rereadOnce = async (key: string, throttle: number, reread: Reread) => {
  if (getReadingAge(key) < throttle || rereadingKeys.has(key)) {
    return
  }
  noteReading(key)
  rereadingKeys.add(key)
  await reread().finally(() => rereadingKeys.delete(key))
}

/** The keys of reads, for callers who only hold the function that reads again. */
const keysOfReads = new WeakMap<Reread, string>()

/** Reads again whatever the age of the answer, unless that is under way already. */
export const rereadNow = (reread: Reread) => rereadOnce(keysOfReads.get(reread) ?? '', 0, reread)

/**
 * Some reads are left alone when the customer comes back after minutes. After this time, they are out of date all the same.
 */
const LONGEST_REST = TimeUtils.hour

/**
 * Repeats a read in its period while it is shown, and at once when the customer comes back after a longer time. A read
 * `isInScreen` can be repeated sooner then. The cache's own repetition would end with the first failure.
 */
export const useRereading = (key: string, options: CachedApiOptions, read: Read, isInScreen = true) => {
  const navigation = useContext(NavigationContext)
  const { error, mutate: reread } = read
  const { focusThrottleInterval = DEFAULT_FOCUS_THROTTLE, refreshInterval, revalidateOnFocus = true } = options
  const rest = revalidateOnFocus ? focusThrottleInterval : LONGEST_REST
  const age = isInScreen ? Math.min(rest, refreshInterval ?? rest) : refreshInterval

  useEffect(() => {
    keysOfReads.set(reread, key)
    if (!key || age === undefined) {
      return
    }
    const start = Date.now()
    const stopLooks = onFreshLook(navigation, () => {
      // What has failed waits for its turn in `useRereadingFailed`.
      if (Date.now() - start >= age && !hasReadFailed(key)) {
        void rereadOnce(key, age, reread)
      }
    })
    const timer =
      refreshInterval &&
      setInterval(() => {
        if (isScreenShown(navigation)) {
          void rereadOnce(key, hasReadFailed(key) ? FAILURE_PAUSE : refreshInterval - TimeUtils.second, reread)
        }
      }, refreshInterval)
    return () => {
      stopLooks()
      clearInterval(timer)
    }
  }, [key, age, refreshInterval, reread, navigation])

  useRereadingFailed(key, error, reread)
}

/** So many failures in a row mean that the whole shop is in trouble, not only a part of it. */
const MANY_FAILURES = 5
const TROUBLE_PAUSE = 10 * TimeUtils.second
const ALL_THAT_FAILED = 'all that has failed'
let failuresInARow = 0

/**
 * How long it takes until a failed read may be asked for again. All phones together would keep a shop in trouble down, so
 * such a shop is asked for one thing at a time.
 */
const getWait = (key: string) =>
  Math.max(
    FAILURE_PAUSE - getReadingAge(key),
    failuresInARow >= MANY_FAILURES ? TROUBLE_PAUSE - getReadingAge(ALL_THAT_FAILED) : 0,
  )

/** For each read that has failed: the function that asks again, and its key. */
const failedReads = new Map<() => void, string>()

const readAllFailedAgain = () => {
  for (const readAgain of failedReads.keys()) readAgain()
}

/**
 * Called when the customer opens another page: asks again for what has failed there. What is known rests first, or a service
 * that is down would be asked for it with each press.
 */
export const readFailedAgain = () => {
  for (const [readAgain, key] of failedReads) {
    if (getKnownAnswer(key) === undefined || getReadingAge(key) >= KNOWN_REST) readAgain()
  }
}

/** Called after each read that has failed: its pause begins. */
export const noteFailure = (key: string) => {
  noteReading(key)
  failuresInARow += 1
}

/** Called when the customer or the connection is back: earlier failures may have been due to the phone. */
export const forgiveFailures = () => {
  failuresInARow = 0
  readAllFailedAgain()
}

/** Called after each read that is answered. If it had failed before, the shop may answer the others as well. */
export const noteAnswer = (key: string) => {
  failuresInARow = 0
  if (hasReadFailed(key)) {
    readAllFailedAgain()
  }
}

/** Asks again after a read has failed, with or without a former answer. The cache itself would ask only once more. */
const useRereadingFailed = (key: string, failure: unknown, reread: Reread) => {
  const navigation = useContext(NavigationContext)
  const openedKey = useRef('')

  useEffect(() => {
    const isFirstLook = openedKey.current !== key
    openedKey.current = key
    if (!key || !failure) {
      return
    }
    let timer: ReturnType<typeof setTimeout> | undefined
    const readAgain = (isOpening = false) => {
      clearTimeout(timer)
      timer = setTimeout(() => {
        // If nobody else holds the read, the cache asks for a page that opens.
        if (!isScreenShown(navigation) || (isOpening && isBeingRead(key))) {
          return
        }
        if (getWait(key) > 0) {
          // Another read has taken the turn.
          readAgain()
          return
        }
        noteReading(ALL_THAT_FAILED)
        void rereadOnce(key, 0, reread)
      }, getWait(key))
    }
    if (isFirstLook) {
      readAgain(true)
    }
    failedReads.set(readAgain, key)
    return () => {
      clearTimeout(timer)
      failedReads.delete(readAgain)
    }
  }, [key, failure, reread, navigation])
}
