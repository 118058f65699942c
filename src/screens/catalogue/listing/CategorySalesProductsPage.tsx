import { CACHED_API } from '@/api/CACHED_API'
import { PageContainerMultipleSwr } from '@/components/page/PageContainerMultipleSwr'
import { containsTimeLimitedOffer } from '@/data/blackFriday'
import { useFocusRefresh } from '@/data/reading/useFocusRefresh'
import type { ScreenProps } from '@/navigation/routes'
import { useCategoryAreAnyFilters } from '@/state/catalogue/categoryHooks'
import { CategoryContent } from './CategoryContent'
import { MISSING_CATEGORY_ERROR, useCategoryProducts } from './categoryProducts'

/** The products of one sale. Its selected filters are kept under the id of the sale. */
export const CategorySalesProductsPage = ({ navigation, route }: ScreenProps<'CategorySalesProductsList'>) => {
  const { stickerSemanticUrl = '', id = '', name = '' } = route.params ?? {}
  const list = useCategoryProducts(CACHED_API.CATEGORY_SALES_PRODUCTS, id, stickerSemanticUrl)
  const areAnyFilters = useCategoryAreAnyFilters(id)
  const missingSticker = { is: !stickerSemanticUrl, text: 'Chybí informace ke kategorii.' }
  useFocusRefresh(containsTimeLimitedOffer(list.items), list.read, navigation.addListener)

  return (
    <PageContainerMultipleSwr
      swrObjectList={[{ swr: list.read, isOnlyWarning: areAnyFilters }]}
      errors={[missingSticker]}
      errorTexts={MISSING_CATEGORY_ERROR}
      fullscreen
      scrollable={false}
      animate={false}
    >
      <CategoryContent category={{ id, name, stickerSemanticUrl }} list={list} />
    </PageContainerMultipleSwr>
  )
}
