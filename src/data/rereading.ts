import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import type { CachedApiOptions } from '@/api/CACHED_API'
import { TimeUtils } from '@/core/TimeUtils'
import { isScreenShown, onScreenReturn } from './screenPresence'

type Reread = () => Promise<unknown>

const DEFAULT_FOCUS_THROTTLE = 5 * TimeUtils.second

const lastRereadings = new Map<string, number>()
const rereadingKeys = new Set<string>()

/** Many components hold the same read, but the server is asked once for all of them. */
const rereadOnce = async (key: string, throttle: number, reread: Reread) => {
  // A phone's clock can be set back; the last time then lies ahead.
  const age = Math.abs(Date.now() - (lastRereadings.get(key) ?? 0))
  if (age < throttle || rereadingKeys.has(key)) {
    return
  }
  lastRereadings.set(key, Date.now())
  rereadingKeys.add(key)
  await reread().finally(() => rereadingKeys.delete(key))
}

/** Repeats a read in its period while it is shown. The cache's own repetition would end with the first failure. */
export const useRereadingInPeriod = (key: string, { refreshInterval }: CachedApiOptions, reread: Reread) => {
  const navigation = useContext(NavigationContext)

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

/** Repeats a read when its screen is looked at again. */
export const useRereadingOnReturn = (key: string, options: CachedApiOptions, reread: Reread) => {
  const navigation = useContext(NavigationContext)
  const { focusThrottleInterval = DEFAULT_FOCUS_THROTTLE, revalidateOnFocus = true } = options

  useEffect(() => {
    if (!key || !revalidateOnFocus) {
      return
    }
    const start = Date.now()
    return onScreenReturn(navigation, () => {
      if (Date.now() - start >= focusThrottleInterval) {
        void rereadOnce(key, focusThrottleInterval, reread)
      }
    })
  }, [key, revalidateOnFocus, focusThrottleInterval, reread, navigation])
}
