import type { CachedApiDef } from '@/api/CACHED_API'
import { UNREADABLE_ANSWER } from '@/api/client'
import { useStore } from '@/state/store/useStore'
import { fetchForCache, provideKey } from './fetcherConfig'

/** Asks the shop itself for what no component waits for, and fails where it gives nothing. The cache does not learn of it. */
export const readNow = async <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
): Promise<Answer> => {
  const key = provideKey(definition, useStore.getState().environment.url, args)
  const answer = key && (await fetchForCache(definition, key))
  if (!answer) {
    // The customer has left meanwhile, or the read is not for him.
    throw new Error(UNREADABLE_ANSWER)
  }
  return answer
}
