import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useRef } from 'react'
import type { CachedApiOptions } from '@/api/CACHED_API'
import { getFailureKind } from '@/api/RequestFailure'
import { getKnownAnswer, hasReadFailed } from '@/api/readCache'
import { TimeUtils } from '@/core/TimeUtils'
import { isScreenShown, onFreshLook } from './screenPresence'

type Reread = () => Promise<unknown>
type MissingRead = { data?: unknown; error?: unknown; mutate: Reread }

const DEFAULT_FOCUS_THROTTLE = 5 * TimeUtils.second
const MISSING_THROTTLE = 5 * TimeUtils.second

const lastReadings = new Map<string, number>()
const rereadingKeys = new Set<string>()

/** Also called by code that reads without these hooks, so that they do not read the same again soon. */
export const noteReading = (key: string) => lastReadings.set(key, Date.now())

const getReadingAge = (key: string) => TimeUtils.getAge(lastReadings.get(key))

/** So many failures in a row mean that the whole shop is in trouble, not only a part of it. */
const MANY_FAILURES = 5
const TROUBLE_PAUSE = 10 * TimeUtils.second
let failuresInARow = 0

/**
 * The key and the pause that count for repeating a read. All phones together would keep a shop in trouble down, so all that
 * is missing counts as one read then.
 */
const getTurn = (key: string, throttle: number) =>
  failuresInARow >= MANY_FAILURES && getKnownAnswer(key) === undefined
    ? { turn: 'all that is missing', pause: Math.max(throttle, TROUBLE_PAUSE) }
    : { turn: key, pause: throttle }

/** Many components hold the same read, but the server is asked once for all of them. */
const rereadOnce = async (key: string, throttle: number, reread: Reread) => {
  const { turn, pause } = getTurn(key, throttle)
  if (getReadingAge(turn) < pause || rereadingKeys.has(turn)) {
    return
  }
  noteReading(turn)
  rereadingKeys.add(turn)
  await reread().finally(() => rereadingKeys.delete(turn))
}

/** The keys of reads, for callers who only hold the function that reads again. */
const keysOfReads = new WeakMap<Reread, string>()

/** Reads again whatever the age of the answer, unless that is under way already. */
export const rereadNow = (reread: Reread) => rereadOnce(keysOfReads.get(reread) ?? '', 0, reread)

/** Reads again when the customer comes back to the screen and the answer is older than `age`. */
const useRereadingWhenOld = (key: string, age: number | undefined, reread: Reread) => {
  const navigation = useContext(NavigationContext)

  useEffect(() => {
    keysOfReads.set(reread, key)
    if (!key || age === undefined) {
      return
    }
    const start = Date.now()
    return onFreshLook(navigation, () => {
      if (Date.now() - start >= age) {
        void rereadOnce(key, age, reread)
      }
    })
  }, [key, age, reread, navigation])
}

/** Repeats a read in its period while it is shown. The cache's own repetition would end with the first failure. */
export const useRereadingInPeriod = (key: string, { refreshInterval }: CachedApiOptions, reread: Reread) => {
  const navigation = useContext(NavigationContext)
  // A period that has passed while the page was covered is made up at once.
  useRereadingWhenOld(key, refreshInterval, reread)

  useEffect(() => {
    if (!key || !refreshInterval) {
      return
    }
    const timer = setInterval(() => {
      if (isScreenShown(navigation)) {
        void rereadOnce(key, refreshInterval - TimeUtils.second, reread)
      }
    }, refreshInterval)
    return () => clearInterval(timer)
  }, [key, refreshInterval, reread, navigation])
}

/**
 * Some reads are left alone when the customer comes back after minutes. After this time, they are out of date all the same.
 */
const LONGEST_REST = TimeUtils.hour

/** Repeats a read when its screen is looked at again. */
export const useRereadingOnReturn = (
  key: string,
  { focusThrottleInterval = DEFAULT_FOCUS_THROTTLE, revalidateOnFocus = true }: CachedApiOptions,
  reread: Reread,
) => useRereadingWhenOld(key, revalidateOnFocus ? focusThrottleInterval : LONGEST_REST, reread)

/** For each read that has failed and holds no answer: the function that asks again. */
const missingReads = new Set<() => void>()

/**
 * Called when the customer opens another page: asks again for what is missing there, even if the read's own pause is longer.
 */
export const readMissingAgain = () => {
  for (const readAgain of missingReads) readAgain()
}

/** Called after each read that has failed. One without an answer can be due to the phone's connection. */
export const noteFailure = (failure: unknown) => {
  if (getFailureKind(failure) !== 'offline') {
    failuresInARow += 1
  }
}

/** Called after each read that is answered. If it had failed before, the shop may answer the others as well. */
export const noteAnswer = (key: string) => {
  failuresInARow = 0
  if (hasReadFailed(key)) {
    readMissingAgain()
  }
}

/** Asks again for an answer that is missing because its read has failed. */
export const useRereadingMissing = (key: string, { data, error, mutate }: MissingRead) => {
  const navigation = useContext(NavigationContext)
  const failure = data === undefined && error
  const isOpening = useRef(true)

  useEffect(() => {
    const isFirstLook = isOpening.current
    isOpening.current = false
    if (!key || !failure) {
      return
    }
    let timer: ReturnType<typeof setTimeout> | undefined
    // Within the pause, ask when it ends.
    const readAgain = () => {
      clearTimeout(timer)
      const { turn, pause } = getTurn(key, MISSING_THROTTLE)
      timer = setTimeout(() => {
        if (isScreenShown(navigation)) {
          void rereadOnce(key, MISSING_THROTTLE, mutate)
        }
      }, pause - getReadingAge(turn))
    }
    if (isFirstLook) {
      readAgain()
    } else {
      // The read has failed just now: its pause begins.
      noteReading(key)
    }
    missingReads.add(readAgain)
    return () => {
      clearTimeout(timer)
      missingReads.delete(readAgain)
    }
  }, [key, failure, mutate, navigation])
}
