import { useNavigation } from '@react-navigation/native'
import { FlatList } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { defaultPageable } from '@/api/paging'
import type { SaleSticker } from '@/api/records/category'
import type { TimeLimitedOfferBanner } from '@/api/records/home'
import type { ProductListItem } from '@/api/records/product'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { containsTimeLimitedOffer, useIsBlackFridayActive } from '@/data/blackFriday'
import { preloadRead } from '@/data/preloadRead'
import { useIsAppRedirected, useWebConfigDataSimple } from '@/data/webConfig'
import type { ScreenProps } from '@/navigation/routes'
import { useCategorySalesData, useRedMenuData } from '@/shop/category/categoryData'
import { CATEGORY_SALES_TITLE_NAME } from '@/shop/category/salesCategory'
import { ActionTileCarousel } from '@/shop/offers/saleTiles'
import { useUserOrdersContactlessPickup } from '@/shop/order/orderData'
import { MemoProductTileContainer } from '@/shop/product/ProductTile'
import { useFocusRefresh } from '@/shop/product/productData'
import { useBlackFridayTreeItemId } from '@/state/customer/webConfigHooks'
import { useStore } from '@/state/store/useStore'
import { HomeFailure } from './HomeFailure'
import { MemoHomeHeaderComponent } from './HomeHeader'
import { HomeListFooterComponent } from './HomeListFooterComponent'
import { useHomePageScrollUp } from './HomePageScrollUpProvider'
import { HomeUpgradeComponent } from './HomeUpgradeComponent'
import { useBannersData, useHomepageData, useHomepageOfferActionCarousel } from './homeData'
import { BlackFridayBanner, ClosingNotice, MemoActionOfferCarouselContainer } from './lateParts'
import { sectionStyles } from './sectionStyles'
import { ACTION_OFFER_CAROUSEL_NAME, getSections, type ListSection } from './sections'

const ProductRow = ({ products }: { products: ProductListItem[] }) => (
  <FlatList
    horizontal
    showsHorizontalScrollIndicator={false}
    initialNumToRender={3}
    data={products}
    keyExtractor={({ id }) => id}
    contentContainerStyle={sectionStyles.row}
    renderItem={({ item, index }) => (
      <MemoProductTileContainer product={item} index={index} bordered inCarousel testId="testIDProductTile" />
    )}
  />
)

const SaleRow = ({ sales }: { sales: SaleSticker[] }) => {
  const { navigate } = useNavigation()
  const open = (id: string, name: string, stickerSemanticUrl?: string) =>
    stickerSemanticUrl
      ? navigate('CategorySalesProductsList', { id, name, stickerSemanticUrl })
      : navigate('SpecCategoryList', { id, name })

  return <ActionTileCarousel data={sales.map((sale) => ({ ...sale, onPress: open }))} />
}

const MemoBlackFridayBanner = () => {
  const isActive = useIsBlackFridayActive()
  const categoryId = useBlackFridayTreeItemId()
  return isActive && categoryId ? <BlackFridayBanner categoryId={categoryId} /> : null
}

type SectionProps = { section: ListSection; sales: SaleSticker[]; offers?: TimeLimitedOfferBanner[] }

const Section = ({ section: { id, products }, sales, offers }: SectionProps) =>
  id === ACTION_OFFER_CAROUSEL_NAME ? (
    <MemoActionOfferCarouselContainer data={offers} />
  ) : (
    <>
      <Typography bold role="heading" style={sectionStyles.header}>
        {id}
      </Typography>
      {id === CATEGORY_SALES_TITLE_NAME ? <SaleRow sales={sales} /> : <ProductRow products={products} />}
    </>
  )

type Read = { data?: unknown; error?: unknown; isValidating: boolean; isLoading: boolean; mutate: () => unknown }

const hasFailed = ({ data, error, isValidating }: Read) => !data && !!error && !isValidating
const isSettled = ({ isLoading, error }: Read) => !isLoading || !!error
/** An empty list tells of a shop in trouble: no moment to talk of a new version. */
const isFilled = (read: Read) => (Array.isArray(read.data) ? read.data.length > 0 : !!read.data) || hasFailed(read)

const HomeContent = ({ navigation }: ScreenProps<'Home'>) => {
  // Calls go one after the other, so what stands higher on the page is asked for first.
  const contactlessOrders = useUserOrdersContactlessPickup()
  const menu = useRedMenuData()
  const banners = useBannersData()
  const home = useHomepageData()
  const sales = useCategorySalesData()
  const offers = useHomepageOfferActionCarousel()
  const config = useWebConfigDataSimple()
  const { homeSectionRef } = useHomePageScrollUp()
  useFocusRefresh(
    getRecords(home.data).some(({ products }) => containsTimeLimitedOffer(products)),
    home,
    navigation.addListener,
  )

  const activeSales = getRecords(sales.data).filter(({ active }) => active)
  const sections = getSections(home.data, activeSales.length > 0)
  // Nothing may come between products that are already looked at.
  const areOthersKnown = isSettled(sales) && isSettled(offers)

  const retry = () => {
    for (const read of [menu, banners, home, sales, offers].filter(hasFailed)) {
      void read.mutate()
    }
  }

  return (
    <Template fullscreen scrollable={false} animate={false}>
      <HomeUpgradeComponent isReadyToShow={[home, sales, banners, config].every(isFilled)} />
      <FlatList
        ref={homeSectionRef}
        data={areOthersKnown ? sections : sections.slice(0, 1)}
        keyExtractor={({ id }) => id}
        initialNumToRender={1}
        maxToRenderPerBatch={1}
        onEndReachedThreshold={1}
        // The few sections stay once they are drawn: a browser gives a covered list no size, and it would begin anew.
        disableVirtualization
        renderItem={({ item, index }) => (
          <>
            <Section section={item} sales={activeSales} offers={offers.data} />
            {index === 0 && <MemoBlackFridayBanner />}
          </>
        )}
        ListHeaderComponent={
          <MemoHomeHeaderComponent
            banners={banners.data ? getRecords(banners.data.items) : hasFailed(banners) ? [] : undefined}
            redMenuItems={menu.data?.items}
            contactlessOrder={getRecords(getRecords(contactlessOrders.data)[0]?.items)[0]}
            isOrderKnown={isSettled(contactlessOrders)}
            onRetry={hasFailed(menu) ? retry : undefined}
          />
        }
        ListEmptyComponent={menu.data && hasFailed(home) ? <HomeFailure onRetry={retry} /> : undefined}
        ListFooterComponent={isSettled(home) ? HomeListFooterComponent : undefined}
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
}
