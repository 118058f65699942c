import { containsTimeLimitedOffer } from '@/data/blackFriday'
import type { ScreenProps } from '@/navigation/routes'
import { useFocusRefresh } from '@/shop/product/productData'
import { useCategoryAreAnyFilters } from '@/state/catalogue/categoryHooks'
import { CatalogueLayout } from './CatalogueLayout'
import { CategoryContent } from './CategoryContent'
import { useSalesProductsData } from './useProductList'

/** The products of one sale. Its selected filters are kept under the id of the sale. */
export const CategorySalesProductsPage = ({ navigation, route }: ScreenProps<'CategorySalesProductsList'>) => {
  const { stickerSemanticUrl = '', id = '', name = '' } = route.params ?? {}
  const list = useSalesProductsData(stickerSemanticUrl, id)
  const areAnyFilters = useCategoryAreAnyFilters(id)
  const missingSticker = { is: !stickerSemanticUrl, text: 'Chybí informace ke kategorii.' }
  useFocusRefresh(containsTimeLimitedOffer(list.products), list.read, navigation.addListener)

  return (
    <CatalogueLayout
      isDone={!stickerSemanticUrl || list.isDone}
      errors={list.failure && !areAnyFilters ? [missingSticker, list.failure] : [missingSticker]}
      reload={list.read.mutate}
    >
      <CategoryContent category={{ id, name, stickerSemanticUrl }} list={list} />
    </CatalogueLayout>
  )
}
