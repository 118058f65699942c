import { mutate, preload, unstable_serialize } from 'swr'
import type { CachedApiDef, CacheKey } from '@/api/CACHED_API'
import { isReadKnown } from '@/api/readCache'
import { noop } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { useStore } from '@/state/store/useStore'
import { fetchAnswer, provideKey } from './fetcherConfig'

const LIFETIME = 10 * TimeUtils.second

/** Starts a read before its page is drawn. The page's hook takes the answer over, or its failure. */
export const preloadRead = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
) => {
  const key = provideKey(definition, useStore.getState().environment.url, args)
  // If the answer is known already, the page does not ask for it. A preloaded one would be taken over only later, when it is
  // old.
  if (key && !isReadKnown(unstable_serialize(key))) {
    preload(key, (asked: CacheKey) => fetchAnswer(definition, asked)).catch(noop)
    // A page that never opened would leave its answer to a later one. Preloaded answers wait in the library's own cache,
    // which no component reads, so nothing is read again here. This can go when the library lets them grow old.
    setTimeout(() => void mutate(key), LIFETIME)
  }
}
