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

/** Reads from the shop itself, outside of components and past the cache. It fails when the shop gives nothing. */
export const readFromShop = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
) => read(fetchAnswer, definition, args)

/**
 * Like `readFromShop`, but with the customer's own changes that the shop does not tell of yet. For a record that is to be
 * changed: an answer that lags behind would undo the change before.
 */
export const readWithOwnChanges = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
) => read(fetchForCache, definition, args)

const getCacheKey = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, args: Args) =>
  unstable_serialize(provideKey(definition, useStore.getState().environment.url, args))

/** The answer in the cache, for code outside of components. */
export const getKnown = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
): Answer | undefined => getKnownAnswer(getCacheKey(definition, args))

export const setKnown = <Args extends unknown[], Answer>(
  answer: NoInfer<Answer>,
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
) => setKnownAnswer(getCacheKey(definition, args), answer)
