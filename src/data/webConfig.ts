import { CACHED_API } from '@/api/CACHED_API'
import { useApi, useApiInScreen } from './reading/useApi'

/** What the shop changes without a new release, for screens. */
export const useWebConfigData = () => useApiInScreen(CACHED_API.WEB_CONFIG)

/** The same configuration, for parts that are on every page. */
export const useWebConfigDataSimple = () => useApi(CACHED_API.WEB_CONFIG)

/** Whether the shop has closed the application and sends its customers to the web. */
export const useIsAppRedirected = () =>
  String(useWebConfigDataSimple().data?.['androidConfiguration.redirectAppToUrl']).includes('http')
