import { type ReactNode, useEffect } from 'react'
import { SWRConfig, type SWRConfiguration, useSWRConfig } from 'swr'
import { getFailureKind, isUnclear } from '@/api/RequestFailure'
import { connectReadCache, isDroppingReads } from '@/api/readCache'
import { TimeUtils } from '@/core/TimeUtils'
import { forgiveFailures, noteAnswer, noteFailure } from './rereading'
import { onFreshLook } from './screenPresence'

const RETRY_DELAY = 15 * TimeUtils.second

const retryOnce: SWRConfiguration<unknown, unknown>['onErrorRetry'] = (failure, _key, _config, revalidate, attempt) => {
  if (attempt.retryCount < 2 && isUnclear(getFailureKind(failure))) {
    setTimeout(() => void revalidate(attempt), RETRY_DELAY)
  }
}

const CACHE_SETTINGS = {
  provider: () => new Map(),
  dedupingInterval: TimeUtils.minute,
  onErrorRetry: retryOnce,
  onError: (_failure, key) => noteFailure(key),
  onSuccess: (_answer, key) => noteAnswer(key),
  isPaused: isDroppingReads,
  // Our own hooks read again when the customer looks at a screen again. The cache knows nothing of screens: after each lost
  // connection it would read every covered page, and the customer's next press would wait for that.
  revalidateOnFocus: false,
  revalidateOnReconnect: false,
} satisfies SWRConfiguration

const ReadCacheConnection = () => {
  const { cache, mutate } = useSWRConfig()
  useEffect(() => connectReadCache(cache, mutate), [cache, mutate])
  useEffect(() => onFreshLook(undefined, forgiveFailures), [])
  return null
}

/** The settings of the data cache for the whole application. */
export const GlobalSwrConfig = ({ children }: { children: ReactNode }) => (
  <SWRConfig value={CACHE_SETTINGS}>
    <ReadCacheConnection />
    {children}
  </SWRConfig>
)
