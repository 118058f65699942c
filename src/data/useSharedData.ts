import useSWR from 'swr'
import type { CachedApiDef, CacheKey } from '@/api/CACHED_API'
import { useEnvironmentUrl } from '@/state/environmentHooks'
import { fetchForCache, getCacheOptions, provideKey } from './fetcherConfig'

/**
 * What a cached read holds, for small parts that stand on a page by the hundred. They leave reading again to the page's
 * other readers, and ask the shop only when nobody has.
 */
export const useSharedData = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: Args
): Answer | undefined => {
  const key = provideKey(definition, useEnvironmentUrl(), args)
  const options = { ...getCacheOptions(definition.options ?? {}), revalidateIfStale: false }
  return useSWR(key, (keyToRead: CacheKey) => fetchForCache(definition, keyToRead), options).data
}
