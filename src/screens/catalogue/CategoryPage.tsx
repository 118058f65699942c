import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { PageContainerMultipleSwr } from '@/components/page/PageContainerMultipleSwr'
import { containsTimeLimitedOffer } from '@/data/blackFriday'
import { preloadRead } from '@/data/preloadRead'
import type { ScreenProps } from '@/navigation/routes'
import { useFocusRefresh, useLastVisitedProducts } from '@/shop/product/productData'
import { useCategoryAreAnyFilters } from '@/state/catalogue/categoryHooks'
import { CategoryContent } from './CategoryContent'
import { useCategoryData } from './categoryData'
import { MISSING_CATEGORY_ERROR, preloadProducts, useProductsData } from './categoryProducts'
import { NothingInCategory } from './NothingInCategory'

type CategoryPageProps = ScreenProps<'SpecCategoryList'>

export const CategoryPage = ({ navigation, route: { params: category } }: CategoryPageProps) => {
  const categories = useCategoryData(category.id)
  const list = useProductsData(category.id)
  const lastVisited = useLastVisitedProducts()
  const areAnyFilters = useCategoryAreAnyFilters(category.id)
  useFocusRefresh(containsTimeLimitedOffer(list.items), list.read, navigation.addListener)

  return (
    <PageContainerMultipleSwr
      // Under filters, the list itself says that it failed: the way to other filters has to stay open.
      swrObjectList={[{ swr: categories }, { swr: list.read, isOnlyWarning: areAnyFilters }]}
      errorTexts={MISSING_CATEGORY_ERROR}
      fullscreen
      scrollable={false}
      animate={false}
    >
      {list.items.length > 0 || list.failure || areAnyFilters ? (
        <CategoryContent
          category={category}
          categories={categories.data}
          list={list}
          lastVisitedProducts={getRecords(lastVisited.data?.items)}
        />
      ) : (
        <NothingInCategory />
      )}
    </PageContainerMultipleSwr>
  )
}

CategoryPage.preload = ({ id }: CategoryPageProps['route']['params']) => {
  preloadProducts(id)
  preloadRead(CACHED_API.CATEGORIES, id)
}
