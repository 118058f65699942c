import { CACHED_API } from '@/api/CACHED_API'
import { useApi, useApiInScreen } from '@/data/useApi'
import { useWebConfigDataSimple } from '@/data/webConfig'

export const useBannersData = () => useApiInScreen(CACHED_API.BANNERS)

export const useHomepageData = () => useApiInScreen(CACHED_API.HOMEPAGE)

/** Nothing is read once the configuration has switched the offers off. */
export const useHomepageOfferActionCarousel = () =>
  useApi(
    CACHED_API.HOMEPAGE_ACTION_OFFER_CAROUSEL,
    useWebConfigDataSimple().data?.['androidConfiguration.disableTimeLimitedOffers'],
  )
