import type { ProductFilter } from '@/api/records/category'
import { Empty } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/navigation/routes'
import { NO_FILTERS, useLaggingFilterData } from './filterData'
import { isRangeFilter } from './filterRange'
import { GeneralListFilter } from './GeneralListFilter'
import { RangeNumberCustomFilter } from './RangeNumberCustomFilter'
import { useShowProducts } from './useShowProducts'

const SEARCHED_TYPES = ['NUMBER', 'CUSTOM_GROUP', 'STRING']
const MOST_VALUES_WITHOUT_SEARCH = 10

const hasSearch = ({ type, values }: ProductFilter) =>
  SEARCHED_TYPES.includes(type) && values.length > MOST_VALUES_WITHOUT_SEARCH

/** The values of one filter. Each choice counts at once. */
export const CategoryFilterListPage = ({
  route: {
    params: { category, filterId },
  },
}: ScreenProps<'CategoryFilterList' | 'CategorySalesFilterList'>) => {
  const filters = useLaggingFilterData(category)
  const showProducts = useShowProducts(category)
  const filter = filters.data?.find(({ id }) => id === filterId)

  return (
    <PageContainer swr={filters} fullscreen scrollable={false} animate={false}>
      {!filter && <Empty title={NO_FILTERS} action="back" />}
      {filter &&
        (isRangeFilter(filter) ? (
          <RangeNumberCustomFilter filter={filter} categoryId={category.id} onShowingFiltersPress={showProducts} />
        ) : (
          <GeneralListFilter
            filter={filter}
            categoryId={category.id}
            withSearch={hasSearch(filter)}
            isLagging={filters.isLagging}
            onShowingFiltersPress={showProducts}
          />
        ))}
    </PageContainer>
  )
}
