import { useLayoutEffect } from 'react'
import useSWRInfinite, { type SWRInfiniteResponse, unstable_serialize } from 'swr/infinite'
import type { CachedApiDef, CachedApiOptions, CacheKey } from '@/api/CACHED_API'
import { getNextPageable, type Pageable, type PagerInfo } from '@/api/paging'
import { markForRereading } from '@/api/readCache'
import { useEnvironmentUrl } from '@/state/session/environmentHooks'
import { fetchAnswer, getCacheOptions, provideKey } from './fetcherConfig'
import { useRereading } from './rereading'
import { useHurry } from './useApi'

/** What an endless list gives: the pages read so far, and how many are asked for. */
export type PagedReadHandle<Page> = SWRInfiniteResponse<Page, unknown>

/** Gives the key of a page, or null where the list ends. */
export type GetPageKey = (index: number, previousPage: { pager?: PagerInfo } | null) => CacheKey | null

/** The standard keys of an endless list: each page follows the one read before it. */
export const createPageKeys =
  <Args extends unknown[], Answer>(
    environmentUrl: string,
    firstPageable: Pageable,
    definition: CachedApiDef<[pageable: Pageable, ...others: Args], Answer>,
    args: Args,
  ): GetPageKey =>
  (index, previousPage) => {
    const isCutOff = index > 0 && !previousPage
    const pageable = isCutOff ? null : getNextPageable(firstPageable, previousPage)
    return pageable && provideKey(definition, environmentUrl, [pageable, ...args])
  }

export const useGettingKey = <Args extends unknown[], Answer>(
  firstPageable: Pageable,
  definition: CachedApiDef<[pageable: Pageable, ...others: Args], Answer>,
  ...args: Args
) => createPageKeys(useEnvironmentUrl(), firstPageable, definition, args)

/** Reads an endless list page by page, and again whenever its screen or the application is looked at again. */
export const useInfiniteApi = <Args extends unknown[], Page>(
  getKey: GetPageKey,
  definition: CachedApiDef<Args, Page>,
  extraOptions?: CachedApiOptions,
) => {
  const options = { ...definition.options, ...extraOptions }
  const firstKey = getKey(0, null)
  const cacheKey = firstKey ? unstable_serialize(getKey) : ''
  // A list that is opened again must not pass off the pages of its last visit as fresh ones. The cache asks the shop in a
  // layout effect, too, so this one comes first.
  useLayoutEffect(() => markForRereading(cacheKey), [cacheKey])
  const list: PagedReadHandle<Page> = {
    ...useSWRInfinite(getKey, (key: CacheKey) => fetchAnswer(definition, key), {
      ...getCacheOptions(options),
      revalidateFirstPage: false,
    }),
  }
  useHurry(String(firstKey), !definition.isInBackground)
  useRereading(cacheKey, options, list)
  return list
}

/** Like `useInfiniteApi`, but not read again when the customer comes back. */
export const useInfiniteApiSimple = <Args extends unknown[], Page>(
  getKey: GetPageKey,
  definition: CachedApiDef<Args, Page>,
  extraOptions?: CachedApiOptions,
) => useInfiniteApi(getKey, definition, { ...extraOptions, revalidateOnFocus: false })
