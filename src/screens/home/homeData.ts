import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { useApi, useApiInScreen } from '@/data/reading/useApi'
import { useWebConfigDataSimple } from '@/data/webConfig'
import { useCategorySalesData } from '@/shop/category/categoryData'

export const READ_FAILURE = 'Nabídku se nepodařilo načíst. Zkontrolujte prosím připojení.'

export const useBannersData = () => useApiInScreen(CACHED_API.BANNERS)

export const useHomepageData = () => useApiInScreen(CACHED_API.HOMEPAGE)

/**
 * The products wait for the configuration, because it can put a partner's banner above them. So it is not read in the
 * background here.
 */
export const useHomeConfig = () => useApi({ ...CACHED_API.WEB_CONFIG, isInBackground: false })

// Sales and offers stand below the first screen: a customer who has chosen a category by then must not wait for them.

export const useHomeSales = () => useCategorySalesData(inBackground(CACHED_API.CATEGORIES_SALES))

/** Nothing is read once the configuration has switched the offers off. */
export const useHomepageOfferActionCarousel = () =>
  useApiInScreen(
    inBackground(CACHED_API.HOMEPAGE_ACTION_OFFER_CAROUSEL),
    useWebConfigDataSimple().data?.['androidConfiguration.disableTimeLimitedOffers'],
  )
