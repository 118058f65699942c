import { unstable_serialize } from 'swr'
import type { CachedApiDef } from '@/api/CACHED_API'
import { UNREADABLE_ANSWER } from '@/api/client'
import { getKnownAnswer, setKnownAnswer } from '@/api/readCache'
import { useStore } from '@/state/store/useStore'
import { fetchAnswer, provideKey } from './fetcherConfig'

/** Reads from the shop itself, outside of components and past the cache. It fails when the shop gives nothing. */
export const readFromShop = async <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  ...args: NoInfer<Args>
): Promise<Answer> => {
  const key = provideKey(definition, useStore.getState().environment.url, args)
  const answer = key && (await fetchAnswer(definition, key))
  if (!answer) {
    // The customer has left meanwhile, or the read is not for him.
    throw new Error(UNREADABLE_ANSWER)
  }
  return answer
}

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
