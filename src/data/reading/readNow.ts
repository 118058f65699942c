import { unstable_serialize } from 'swr'
import type { CachedApiDef, CacheKey } from '@/api/CACHED_API'
import { UNREADABLE_ANSWER } from '@/api/client'
import { getKnownAnswer, setKnownAnswer } from '@/api/readCache'
import { useStore } from '@/state/store/useStore'
import { fetchAnswer, fetchForCache, provideKey } from './fetcherConfig'

const read = async <Args extends unknown[], Answer>(
  fetchKey: (definition: CachedApiDef<Args, Answer>, key: CacheKey) => Promise<Answer | undefined>,
  definition: CachedApiDef<Args, Answer>,
  args: Args,
): Promise<Answer> => {
  const key = provideKey(definition, useStore.getState().environment.url, args)
  const answer = key && (await fetchKey(definition, key))
  if (!answer) {
    // The customer has left meanwhile, or the read is not for him.
    throw new Error(UNREADABLE_ANSWER)
  }
  return answer
}

/** Asks the shop itself for what no component waits for, and fails where it gives nothing. The cache does not learn of it. */
export const readNow = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
) => read(fetchAnswer, definition, args)

/** The same for what is to be changed: an answer that lags behind would undo the change before. */
export const readNewest = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
) => read(fetchForCache, definition, args)

const getCacheKey = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, args: Args) =>
  unstable_serialize(provideKey(definition, useStore.getState().environment.url, args))

/** What all readers hold, for those who draw nothing. */
export const getKnown = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
): Answer | undefined => getKnownAnswer(getCacheKey(definition, args))

export const setKnown = <Args extends unknown[], Answer>(
  answer: NoInfer<Answer>,
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
) => setKnownAnswer(getCacheKey(definition, args), answer)
