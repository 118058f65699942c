import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { defaultPageable } from '@/api/paging'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useApi, useApiInScreen } from './useApi'
import { useGettingKey, useInfiniteApi } from './useInfiniteApi'

/** Which products are favourites, for screens. */
export const useFavoritesData = () => useApiInScreen(CACHED_API.FAVORITES, useIsLoggedIn())

/** The same for parts that are always there. */
export const useFavoritesDataInContext = () => useApi(inBackground(CACHED_API.FAVORITES), useIsLoggedIn())

/** The favourite products themselves, page by page. */
export const useFavoritesListDataInfinite = (pageable = defaultPageable) =>
  useInfiniteApi(useGettingKey(pageable, CACHED_API.FAVORITES_LIST, useIsLoggedIn()), CACHED_API.FAVORITES_LIST)
