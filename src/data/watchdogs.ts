import { CACHED_API } from '@/api/CACHED_API'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useApiInScreen } from './reading/useApi'

export const useWatchDogsData = () => useApiInScreen(CACHED_API.WATCHDOG, useIsLoggedIn())

/** A product that is watched no more can be watched again. */
export const getWatchdogRemoval = (productId: string) => `watchdog ${productId}`
