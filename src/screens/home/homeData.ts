import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { useApi, useApiInScreen } from '@/data/reading/useApi'
import { useWebConfigDataSimple } from '@/data/webConfig'
import { useCategorySalesData } from '@/shop/category/categoryData'

export const READ_FAILURE = 'Nabídku se nepodařilo načíst. Zkontrolujte prosím připojení.'

export const useBannersData = () => useApiInScreen(CACHED_API.BANNERS)

export const useHomepageData = () => useApiInScreen(CACHED_API.HOMEPAGE)

/** A partner's banner stands above the products: they wait for the configuration, so it does not wait in the background. */
export const useHomeConfig = () => useApi({ ...CACHED_API.WEB_CONFIG, isInBackground: false })

// Sales and offers stand below the first screen: a customer who has chosen a category by then must not wait for them.

export const useHomeSales = () => useCategorySalesData(inBackground(CACHED_API.CATEGORIES_SALES))

/** Nothing is read once the configuration has switched the offers off. */
export const useHomepageOfferActionCarousel = () =>
  useApiInScreen(
    inBackground(CACHED_API.HOMEPAGE_ACTION_OFFER_CAROUSEL),
    useWebConfigDataSimple().data?.['androidConfiguration.disableTimeLimitedOffers'],
  )
