import { useLayoutEffect } from 'react'
import useSWR, { type SWRResponse, unstable_serialize } from 'swr'
import { type CachedApiDef, type CacheKey, inBackground } from '@/api/CACHED_API'
import { hurryRequest } from '@/api/calls/requestLock'
import { useEnvironmentUrl } from '@/state/session/environmentHooks'
import { fetchForCache, getCacheOptions, provideKey } from './fetcherConfig'
import { useReadingMissing, useRereadingInPeriod, useRereadingOnReturn } from './rereading'

/** What a cached read gives. A failed read keeps its last data. */
export type ReadHandle<Answer> = SWRResponse<Answer, unknown>

const prepare = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  environmentUrl: string,
  args: Args,
) => ({
  key: provideKey(definition, environmentUrl, args),
  fetcher: (key: CacheKey) => fetchForCache(definition, key),
})

/** @public Unused so far. The key and the fetcher of a plain read. */
export const usePrepareApi = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, ...args: Args) =>
  prepare(definition, useEnvironmentUrl(), args)

/**
 * The read that a page has to wait for may have been asked for in the background before. The cache asks in layout effects:
 * so does this, or the read would lose its place among those of its page.
 */
const useHurry = (key: string, isAwaited: boolean) =>
  useLayoutEffect(() => {
    if (isAwaited) {
      hurryRequest(key)
    }
  }, [key, isAwaited])

/**
 * The cache draws only those anew who have looked at what changes. Few look whether a known answer is being read again: a
 * plain copy would look for all, and have them drawn twice with each reading, on covered pages too.
 */
const toHandle = <Answer>(read: ReadHandle<Answer>): ReadHandle<Answer> => {
  const { data, error, isLoading, mutate } = read
  return {
    data,
    error,
    isLoading,
    mutate,
    get isValidating() {
      // Without an answer the two are the same.
      return data === undefined ? isLoading : read.isValidating
    },
  }
}

const useRead = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, args: Args) => {
  const { options = {} } = definition
  const { key, fetcher } = prepare(definition, useEnvironmentUrl(), args)
  const read = toHandle(useSWR<Answer, unknown>(key, fetcher, getCacheOptions(options)))
  const cacheKey = unstable_serialize(key)
  useRereadingInPeriod(cacheKey, options, read.mutate)
  useReadingMissing(cacheKey, read)
  useHurry(cacheKey, !definition.isInBackground)
  return { read, cacheKey, options }
}

/** Reads through the cache. Nothing is read while the definition gives no path. */
export const useApi = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, ...args: Args) =>
  useRead(definition, args).read

/** The same, read again whenever its screen or the application is looked at again. */
export const useApiInScreen = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: Args
) => {
  const { read, cacheKey, options } = useRead(definition, args)
  useRereadingOnReturn(cacheKey, options, read.mutate)
  return read
}

/**
 * What a cached read holds, for small parts that stand on a page by the hundred. They leave reading again to the page's
 * other readers, and ask the shop only when nobody has.
 */
export const useSharedData = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: Args
): Answer | undefined => {
  const { key, fetcher } = prepare(inBackground(definition), useEnvironmentUrl(), args)
  return useSWR(key, fetcher, { ...getCacheOptions(definition.options ?? {}), revalidateIfStale: false }).data
}
