import { FlatList } from 'react-native'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { defaultPageable } from '@/api/paging'
import { PartFailure } from '@/components/notices/PartFailure'
import { hasFailed, type Read } from '@/components/page/pageErrors'
import { Template } from '@/components/page/Template'
import { HiddenTitle } from '@/components/texts/HiddenTitle'
import { EMPTY_ARRAY } from '@/core/lists'
import { useGoneAhead } from '@/core/useGoneAhead'
import { containsTimeLimitedOffer } from '@/data/blackFriday'
import { preloadRead } from '@/data/reading/preloadRead'
import { useFocusRefresh } from '@/data/reading/useFocusRefresh'
import { useIsAppRedirected, useWebConfigDataSimple } from '@/data/webConfig'
import type { ScreenProps } from '@/navigation/routes'
import { useRedMenuData } from '@/shop/category/categoryData'
import { useUserOrdersContactlessPickup } from '@/shop/order/orderData'
import { useStore } from '@/state/store/useStore'
import { MemoHomeHeaderComponent } from './HomeHeader'
import { HomeListFooterComponent } from './HomeListFooterComponent'
import { useHomePageScrollUp } from './HomePageScrollUpProvider'
import { HomeUpgradeComponent } from './HomeUpgradeComponent'
import {
  READ_FAILURE,
  useBannersData,
  useHomeConfig,
  useHomepageData,
  useHomepageOfferActionCarousel,
  useHomeSales,
} from './homeData'
import { ClosingNotice } from './lateParts'
import { MemoBlackFridayBanner, Section } from './Section'
import { getSections, LAST_VISITED } from './sections'

type HomeRead = Read & { isLoading: boolean }

const isSettled = ({ isLoading, error }: HomeRead) => !isLoading || !!error
/** True also for an answer with nothing to show. */
const hasSucceeded = ({ data, isLoading, error }: HomeRead) => !!data || (!isLoading && !error)
/** An empty list means a shop in trouble: not the moment to offer a new version. */
const isFilled = (read: Read) => (Array.isArray(read.data) ? read.data.length > 0 : !!read.data) || hasFailed(read)

const HomeContent = ({ navigation }: ScreenProps<'Home'>) => {
  // Calls go one after the other, so what stands higher on the page is asked for first.
  const contactlessOrders = useUserOrdersContactlessPickup()
  const menu = useRedMenuData()
  const banners = useBannersData()
  const config = useHomeConfig()
  const home = useHomepageData()
  const sales = useHomeSales()
  const offers = useHomepageOfferActionCarousel()
  const { homeSectionRef } = useHomePageScrollUp()
  useFocusRefresh(
    // An answer without products is read again at the next visit, or it would stay for good.
    (home.data && getSections(home.data, false).length === 0) ||
      getRecords(home.data).some(({ products }) => containsTimeLimitedOffer(products)),
    home,
    navigation.addListener,
  )
  // Without sales, the page shows no offers either.
  useFocusRefresh(sales.data?.length === 0, sales, navigation.addListener)

  const activeSales = getRecords(sales.data).filter(({ active }) => active)
  // Products wait up to 3 s for what stands above and between them. If it comes later, it must not push them away.
  const areProductsSettled = isSettled(home)
  const isTopSettled = [contactlessOrders, menu, banners, config].every(isSettled)
  const canShowProducts = useGoneAhead(areProductsSettled, !isTopSettled) || isTopSettled
  const isConfigLate = useGoneAhead(areProductsSettled, !isSettled(config))
  const areOffersSettled = isSettled(sales) && isSettled(offers)
  const areOffersLate = useGoneAhead(areProductsSettled, areProductsSettled && !areOffersSettled)
  const sections = getSections(home.data, activeSales.length > 0, areOffersLate)
  const rows = areOffersSettled || areOffersLate ? [...sections, LAST_VISITED] : sections.slice(0, 1)

  const retry = () => {
    for (const read of [menu, banners, home, sales, offers].filter(hasFailed)) {
      void read.mutate()
    }
  }

  return (
    <Template fullscreen scrollable={false} animate={false}>
      <HiddenTitle title="Domů" />
      <HomeUpgradeComponent isReadyToShow={[home, sales, banners, config].every(isFilled)} />
      <FlatList
        ref={homeSectionRef}
        data={areProductsSettled && canShowProducts ? rows : []}
        keyExtractor={({ id }) => id}
        initialNumToRender={1}
        maxToRenderPerBatch={1}
        onEndReachedThreshold={1}
        // The few sections stay once they are drawn. In a browser, a covered list has no size, and a virtualised one
        // would start at its beginning again afterwards.
        disableVirtualization
        renderItem={({ item, index }) =>
          item === LAST_VISITED ? (
            <HomeListFooterComponent />
          ) : (
            <>
              <Section section={item} sales={activeSales} offers={offers.data} />
              {index === 0 && <MemoBlackFridayBanner />}
            </>
          )
        }
        ListHeaderComponent={
          <>
            <MemoHomeHeaderComponent
              banners={banners.data || hasFailed(banners) ? getRecords(banners.data?.items) : undefined}
              redMenuItems={hasSucceeded(menu) ? (menu.data?.items ?? EMPTY_ARRAY) : undefined}
              contactlessOrder={getRecords(getRecords(contactlessOrders.data)[0]?.items).find(
                ({ canceled }) => !canceled,
              )}
              hasPartnerBanner={!isConfigLate}
              onRetry={hasFailed(menu) ? retry : undefined}
            />
            {hasSucceeded(menu) && hasFailed(home) && <PartFailure text={READ_FAILURE} onRetry={retry} />}
          </>
        }
        testID="testIDHomePageSectionList"
      />
    </Template>
  )
}

/** The first page of the application, or a farewell when the shop has closed it. */
export const HomePage = (props: ScreenProps<'Home'>) => {
  const url = useWebConfigDataSimple().data?.['androidConfiguration.redirectAppToUrl']
  return useIsAppRedirected() && url ? <ClosingNotice url={url} /> : <HomeContent {...props} />
}

HomePage.preload = () => {
  const { isLoggedIn } = useStore.getState().auth
  preloadRead(CACHED_API.USER_ORDERS_CONTACTLESS, defaultPageable, isLoggedIn)
  preloadRead(CACHED_API.RED_MENU)
  preloadRead(CACHED_API.BANNERS)
  // Begun here, these stand in the background's line before the badges of the header: most of the page waits for them.
  preloadRead(inBackground(CACHED_API.CATEGORIES_SALES))
  preloadRead(inBackground(CACHED_API.HOMEPAGE_ACTION_OFFER_CAROUSEL))
}
