import { CACHED_API } from '@/api/CACHED_API'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useApiInScreen } from './reading/useApi'

export const useWatchDogsData = () => useApiInScreen(CACHED_API.WATCHDOG, useIsLoggedIn())
