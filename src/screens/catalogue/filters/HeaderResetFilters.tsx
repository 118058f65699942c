import { HeaderText } from '@/shop/header/HeaderText'
import {
  useCategoryAreAnyFilters,
  useCategoryFilter,
  useCategoryFilterClearValues,
  useCategoryFiltersClearAll,
} from '@/state/catalogue/categoryHooks'

export const HeaderResetCategoryFiltersText = ({ categoryId }: { categoryId: string }) => (
  <HeaderText text="Resetovat" active={useCategoryAreAnyFilters(categoryId)} onPress={useCategoryFiltersClearAll()} />
)

export const HeaderResetCategoryFilterValuesText = ({ filterId }: { filterId: string }) => {
  const filter = useCategoryFilter(filterId)
  const clearValues = useCategoryFilterClearValues(filterId)
  return <HeaderText text="Resetovat" active={Boolean(filter?.values.length)} onPress={clearValues} />
}
