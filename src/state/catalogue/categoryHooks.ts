import type { ProductFilter } from '@/api/records/category'
import { useStore } from '../store/useStore'

export const useCategoryFilters = (categoryId: string) =>
  useStore((state) => state.category.filter.getFilters(categoryId))
export const useCategoryAreAnyFilters = (categoryId: string) =>
  useStore((state) => state.category.filter.getFilters(categoryId).length > 0)
/** Finds the filter whatever category it was chosen for. */
export const useCategoryFilter = (filterId: string) => useStore((state) => state.category.filter.getFilter(filterId))
export const useCategoryFilterValues = (filterId: string, categoryId: string) =>
  useStore((state) => state.category.filter.getFilterValues(filterId, categoryId))
export const useCategorySetFilterValue = (filter: ProductFilter, categoryId: string) =>
  useStore((state) => state.category.filter.filterValueSetter)(filter, categoryId)
export const useCategoryFilterClearFilter = () => useStore((state) => state.category.filter.clearFilter)
export const useCategoryFilterClearValues = (filterId: string) =>
  useStore((state) => state.category.filter.clearValues)(filterId)
export const useCategoryFiltersClearAll = () => useStore((state) => state.category.filter.clearAllFilters)

export const useCategorySort = () => useStore((state) => state.category.sort.sortObject)
export const useCategorySetSortId = () => useStore((state) => state.category.sort.setSortId)
export const useCategorySortTileVariant = () => useStore((state) => state.category.sort.tileVariant)
export const useCategorySortToggleTileVariant = () => useStore((state) => state.category.sort.toggleTileVariant)
