import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useApi, useApiInScreen } from './useApi'

/** Which products are favourites, for screens. */
export const useFavoritesData = () => useApiInScreen(CACHED_API.FAVORITES, useIsLoggedIn())

/** The same for parts that are always there. */
export const useFavoritesDataInContext = () => useApi(inBackground(CACHED_API.FAVORITES), useIsLoggedIn())
