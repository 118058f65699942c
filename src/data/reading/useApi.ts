import { useLayoutEffect } from 'react'
import useSWR, { type SWRResponse, unstable_serialize } from 'swr'
import { type CachedApiDef, type CacheKey, inBackground } from '@/api/CACHED_API'
import { hurryRequest } from '@/api/calls/requestLock'
import { useEnvironmentUrl } from '@/state/session/environmentHooks'
import { fetchAnswer, getCacheOptions, provideKey } from './fetcherConfig'
import { useRereading } from './rereading'

/** What a cached read gives. A failed read keeps its last data. */
export type ReadHandle<Answer> = SWRResponse<Answer, unknown>

const prepare = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  environmentUrl: string,
  args: Args,
) => ({
  key: provideKey(definition, environmentUrl, args),
  fetcher: (key: CacheKey) => fetchAnswer(definition, key),
})

/** @public Unused so far. The key and the fetcher of a plain read. */
export const usePrepareApi = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, ...args: Args) =>
  prepare(definition, useEnvironmentUrl(), args)

/**
 * A page may need a read that already waits in the background: then it must wait no longer. The cache asks the shop in
 * layout effects. So does this, or the read would lose its place among those of its page.
 */
export const useHurry = (key: string, isAwaited: boolean) =>
  useLayoutEffect(() => {
    if (isAwaited) {
      hurryRequest(key)
    }
  }, [key, isAwaited])

/**
 * The cache draws a component anew only when a field changes that the component has read. `isValidating` stays a getter,
 * because few need it: as a copied value it would have all components drawn twice with each reading, on covered pages too.
 */
const toHandle = <Answer>(read: ReadHandle<Answer>): ReadHandle<Answer> => {
  const { data, error, isLoading, mutate } = read
  return {
    data,
    error,
    isLoading,
    mutate,
    get isValidating() {
      // Without an answer, `isLoading` says the same.
      return data === undefined ? isLoading : read.isValidating
    },
  }
}

const useRead = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  args: Args,
  isInScreen: boolean,
) => {
  const { options = {} } = definition
  const { key, fetcher } = prepare(definition, useEnvironmentUrl(), args)
  const read = toHandle(useSWR<Answer, unknown>(key, fetcher, getCacheOptions(options)))
  const cacheKey = unstable_serialize(key)
  useRereading(cacheKey, options, read, isInScreen)
  useHurry(cacheKey, !definition.isInBackground)
  return read
}

/** Reads through the cache. Nothing is read while the definition gives no path. */
export const useApi = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, ...args: Args) =>
  useRead(definition, args, false)

/** Like `useApi`, but read again whenever the customer comes back to the screen or to the application. */
export const useApiInScreen = <Args extends unknown[], Answer>(definition: CachedApiDef<Args, Answer>, ...args: Args) =>
  useRead(definition, args, true)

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
