import { CACHED_API } from '@/api/CACHED_API'
import { checkIsDone, useMistakes } from '@/components/page/pageErrors'
import { containsTimeLimitedOffer } from '@/data/blackFriday'
import { preloadRead } from '@/data/preloadRead'
import type { ScreenProps } from '@/navigation/routes'
import { useFocusRefresh, useLastVisitedProducts } from '@/shop/product/productData'
import { useCategoryAreAnyFilters } from '@/state/catalogue/categoryHooks'
import { CatalogueLayout } from './CatalogueLayout'
import { CategoryContent } from './CategoryContent'
import { useCategoryData } from './categoryData'
import { NothingInCategory } from './NothingInCategory'
import { MISSING_CATEGORY_ERROR, preloadProducts, useProductsData } from './useProductList'

type CategoryPageProps = ScreenProps<'SpecCategoryList'>

/** Another category in the same place starts anew. */
export const CategoryPage = (props: CategoryPageProps) => <CategoryListing key={props.route.params.id} {...props} />

CategoryPage.preload = ({ id }: CategoryPageProps['route']['params']) => {
  preloadProducts(id)
  preloadRead(CACHED_API.CATEGORIES, id)
}

const CategoryListing = ({ navigation, route: { params: category } }: CategoryPageProps) => {
  const categories = useCategoryData(category.id)
  const list = useProductsData(category.id)
  const lastVisited = useLastVisitedProducts()
  const areAnyFilters = useCategoryAreAnyFilters(category.id)
  const mistakes = useMistakes(categories, MISSING_CATEGORY_ERROR)
  useFocusRefresh(containsTimeLimitedOffer(list.products), list.read, navigation.addListener)

  return (
    <CatalogueLayout
      isDone={checkIsDone(categories) && list.isDone}
      errors={list.failure && !areAnyFilters ? [...mistakes, list.failure] : mistakes}
      reload={() => Promise.all([categories.mutate(), list.read.mutate()])}
    >
      {list.products.length > 0 || areAnyFilters ? (
        <CategoryContent
          category={category}
          categories={categories.data}
          list={list}
          lastVisitedProducts={lastVisited.data?.items}
        />
      ) : (
        <NothingInCategory />
      )}
    </CatalogueLayout>
  )
}
