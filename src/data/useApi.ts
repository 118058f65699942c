import useSWR, { type SWRResponse, unstable_serialize } from 'swr'
import type { CachedApiDef, CacheKey } from '@/api/CACHED_API'
import { useEnvironmentUrl } from '@/state/environmentHooks'
import { fetchForCache, getCacheOptions, provideKey } from './fetcherConfig'
import { useRereadingInPeriod, useRereadingOnReturn } from './rereading'

/** What a cached read gives. A failed read keeps its last data. */
export type ReadHandle<Answer> = SWRResponse<Answer, unknown>

/** Gives the key and the fetcher of a plain read. */
export const usePrepareApi = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: Args
) => ({
  key: provideKey(definition, useEnvironmentUrl(), args),
  fetcher: (key: CacheKey) => fetchForCache(definition, key),
})

const useRead = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, args: Args) => {
  const { key, fetcher } = usePrepareApi(definition, ...args)
  const { options = {} } = definition
  // Spread, because the cache reports changes only of fields that were read while drawing.
  const read: ReadHandle<Answer> = { ...useSWR(key, fetcher, getCacheOptions(options)) }
  const cacheKey = unstable_serialize(key)
  useRereadingInPeriod(cacheKey, options, read.mutate)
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
