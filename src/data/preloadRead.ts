import { preload, unstable_serialize } from 'swr'
import type { CachedApiDef, CacheKey } from '@/api/CACHED_API'
import { isReadKnown } from '@/api/readCache'
import { noop } from '@/core/presence'
import { useStore } from '@/state/store/useStore'
import { fetchForCache, provideKey } from './fetcherConfig'

/** Starts a read before its page is drawn. The page's hook takes the answer over, or its failure. */
export const preloadRead = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
) => {
  const key = provideKey(definition, useStore.getState().environment.url, args)
  // Nobody would take over a second answer, until it was old.
  if (key && !isReadKnown(unstable_serialize(key))) {
    preload(key, (asked: CacheKey) => fetchForCache(definition, asked)).catch(noop)
  }
}
