import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import type { ProductDetailProduct } from '@/api/records/productDetail'
import { PageContainerMultipleSwr } from '@/components/page/PageContainerMultipleSwr'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import { logItemView, toAnalyticsItem } from '@/core/analyticsEvents'
import { preloadRead } from '@/data/reading/preloadRead'
import { useFocusRefresh } from '@/data/reading/useFocusRefresh'
import type { KnownProduct, ScreenProps } from '@/navigation/routes'
import { useHistoryAction } from '@/shop/history/HistoryProvider'
import { useProductsData } from '@/shop/product/productData'
import { ChosenVanillaItemsProvider, RequestConfigurationProvider } from './configuration'
import { Footer } from './Footer'
import { MustBeSignInModalProvider } from './MustBeSignInModal'
import { ProductDetail } from './ProductDetail'
import { DETAIL_PRODUCT_PAGE_PADDING } from './sizes'

const useAddToBrowsedProducts = ({ id, name, thumbUrl }: Partial<ProductDetailProduct> = {}) => {
  const { addToBrowsedProducts } = useHistoryAction()
  useFocusEffect(
    useCallback(() => {
      if (id && name) {
        addToBrowsedProducts({ id, name, thumbUrl })
      }
    }, [id, name, thumbUrl, addToBrowsedProducts]),
  )
}

const getViewInfo = (product?: ProductDetailProduct) => {
  const item = toAnalyticsItem(product ?? { id: '', name: '', normalPrice: 0 })
  return { currency: product?.priceInfo?.currency?.code ?? '', value: item.price, items: [item] }
}

type ProductDetailPageProps = ScreenProps<'RootProductDetail'>

/**
 * What the pressed tile knew of the product, in the shape of its record. Only the sections that need no more are drawn
 * from it. An unknown photo leaves its place white.
 */
const createPreview = (item: KnownProduct) => ({
  product: { ...item, detailPhotos: [item.thumbUrl ?? ''] } as ProductDetailProduct,
})

export const ProductDetailPage = ({ navigation, route }: ProductDetailPageProps) => {
  const { item } = route.params
  const read = useProductsData(item.id)
  const product = read.data?.product
  const isPreview = !!item.name && read.isLoading && !read.error
  const detail = isPreview ? createPreview(item) : read.data
  // These products have no price bar, so the page keeps no room for one.
  const isOnlyOnWeb = product?.category === 'Bundle' && product.sellingState !== 'NOT_SALEABLE'

  useFocusRefresh(!!product?.timeLimitedOffer, read, navigation.addListener)
  useAddToBrowsedProducts(product)
  // The shop's statistics count every drawing, also those before the product is known.
  useEffect(() => void logItemView(getViewInfo(product)))

  return (
    <RequestConfigurationProvider productId={item.id}>
      <ChosenVanillaItemsProvider product={product}>
        <MustBeSignInModalProvider>
          <PageContainerMultipleSwr
            swrObjectList={[{ swr: read }]}
            isDone={isPreview}
            errors={[{ is: !!read.data && !product, buttonText: TRY_AGAIN }]}
            fullscreen
            scrollable={false}
            animate={false}
            padding={isOnlyOnWeb ? undefined : DETAIL_PRODUCT_PAGE_PADDING}
          >
            {detail?.product && <ProductDetail detail={detail} isPreview={isPreview} />}
          </PageContainerMultipleSwr>
          {detail?.product && <Footer detail={detail} isPreview={isPreview} />}
        </MustBeSignInModalProvider>
      </ChosenVanillaItemsProvider>
    </RequestConfigurationProvider>
  )
}

ProductDetailPage.preload = (params?: ProductDetailPageProps['route']['params']) => {
  if (params) {
    preloadRead(CACHED_API.PRODUCTS, params.item.id)
  }
}
