import { StyleSheet, View } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { LoadingLayout } from '@/components/page/LoadingLayout'
import { PageContainerMultipleSwr } from '@/components/page/PageContainerMultipleSwr'
import { checkIsDone } from '@/components/page/pageErrors'
import { HiddenTitle } from '@/components/texts/HiddenTitle'
import { useGoneAhead } from '@/core/useGoneAhead'
import { containsTimeLimitedOffer } from '@/data/blackFriday'
import { preloadRead } from '@/data/reading/preloadRead'
import { useFocusRefresh } from '@/data/reading/useFocusRefresh'
import type { ScreenProps } from '@/navigation/routes'
import { useLastVisitedProducts } from '@/shop/product/productData'
import { useCategoryAreAnyFilters } from '@/state/catalogue/categoryHooks'
import { NothingInCategory } from '../menu/NothingInCategory'
import { CategoryContent } from './CategoryContent'
import { useCategoryData } from './categoryData'
import { MISSING_CATEGORY_ERROR, preloadProducts, useCategoryProducts } from './categoryProducts'

type CategoryPageProps = ScreenProps<'SpecCategoryList'>

export const CategoryPage = ({ navigation, route: { params: category } }: CategoryPageProps) => {
  const categories = useCategoryData(category.id)
  const list = useCategoryProducts(CACHED_API.PRODUCTS_IN_CATEGORY, category.id)
  const lastVisited = useLastVisitedProducts()
  const areAnyFilters = useCategoryAreAnyFilters(category.id)
  const areCategoriesMissing = !checkIsDone(categories)
  const areCategoriesLeftOut = useGoneAhead(list.isDone, areCategoriesMissing)
  const isCovered = areCategoriesMissing && !areCategoriesLeftOut
  useFocusRefresh(containsTimeLimitedOffer(list.items), list.read, navigation.addListener)

  return (
    <PageContainerMultipleSwr
      // With filters chosen, a failure is shown inside the list, so that the customer can still change them.
      swrObjectList={[
        { swr: categories, isDynamic: true, isOnlyWarning: areCategoriesLeftOut },
        { swr: list.read, isOnlyWarning: areAnyFilters },
      ]}
      errorTexts={MISSING_CATEGORY_ERROR}
      fullscreen
      scrollable={false}
      animate={false}
    >
      <HiddenTitle title={category.name} />
      {list.items.length > 0 || list.failure || areAnyFilters ? (
        <>
          {/* The lower categories stand above the products, which are drawn while the shop is still being asked for them. */}
          <View style={isCovered ? styles.pageToCome : styles.page}>
            <CategoryContent
              category={category}
              categories={areCategoriesLeftOut ? undefined : categories.data}
              list={list}
              isCovered={isCovered}
              lastVisitedProducts={getRecords(lastVisited.data?.items)}
            />
          </View>
          {isCovered && (
            <View style={StyleSheet.absoluteFill}>
              <LoadingLayout hasDelay />
            </View>
          )}
        </>
      ) : (
        <NothingInCategory />
      )}
    </PageContainerMultipleSwr>
  )
}

CategoryPage.preload = ({ id }: CategoryPageProps['route']['params']) => {
  // The lower categories are asked for first: they stand above the products, which would otherwise be drawn twice.
  preloadRead(CACHED_API.CATEGORIES, id)
  preloadProducts(id)
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  pageToCome: { flex: 1, opacity: 0, pointerEvents: 'none' },
})
