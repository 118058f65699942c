import { ScrollView } from 'react-native'
import type { ProductFilter } from '@/api/records/category'
import { Spacer } from '@/components/layout/Spacer'
import { ListItem, RIGHT_ARROW_ICON } from '@/components/lists/ListItem'
import { Empty } from '@/components/notices/Empty'
import { RecordBoundary } from '@/components/page/boundaries'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/navigation/routes'
import { useCategoryFilters } from '@/state/catalogue/categoryHooks'
import { NO_FILTERS, useLaggingFilterData } from './filterData'
import { isRangeFilter } from './filterRange'
import { ShowProductsButton } from './ShowProductsButton'
import { useShowProducts } from './useShowProducts'

const isUseless = (filter: ProductFilter) =>
  isRangeFilter(filter) ? filter.min === filter.max : filter.values.every(({ count }) => count === 0)

/** The filters of a category or a sale. */
export const CategoryFilterPage = ({
  navigation,
  route: { params: category },
}: ScreenProps<'CategoryFilter' | 'CategorySalesFilter'>) => {
  const filters = useLaggingFilterData(category)
  const selected = useCategoryFilters(category.id)
  const showProducts = useShowProducts(category)
  const valuesPage = category.stickerSemanticUrl ? 'CategorySalesFilterList' : 'CategoryFilterList'

  if (filters.data?.length === 0) {
    return <Empty title={NO_FILTERS} />
  }
  return (
    <PageContainer swr={filters} fullscreen scrollable={false} animate={false}>
      <ScrollView showsVerticalScrollIndicator={false}>
        {filters.data?.map((filter) => (
          <RecordBoundary key={filter.id}>
            <ListItem
              bottomBorder
              withHorizontalPadding
              withLeftMargin={false}
              disabled={isUseless(filter)}
              iconTitle={{ title: filter.name }}
              icon={{ ...RIGHT_ARROW_ICON, text: selected.find(({ id }) => id === filter.id)?.values.length }}
              onPress={() => navigation.navigate(valuesPage, { category, filterId: filter.id })}
            />
          </RecordBoundary>
        ))}
        <Spacer height={20} />
      </ScrollView>
      <ShowProductsButton onPress={showProducts} />
    </PageContainer>
  )
}
