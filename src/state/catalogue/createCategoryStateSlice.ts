import type { ProductFilter, ProductFilterValue } from '@/api/records/category'
import type { SliceBuilder } from '../store/SliceBuilder'
import {
  CATEGORY_SORTS,
  type CategorySort,
  type CategorySortId,
  DEFAULT_TILE_VARIANT,
  type TileVariant,
} from './categorySorts'

export type FilterValueOption = 'clearFilter' | 'replaceAllValuesByOne'

export type FilterValueSetter = (
  value?: ProductFilterValue,
  option?: FilterValueOption,
  values?: ProductFilterValue[],
) => void

export type CategorySlice = {
  category: {
    /** The category that the stored filters belong to. */
    categoryId: string
    sort: {
      tileVariant: TileVariant
      sortObject: CategorySort
      toggleTileVariant: () => void
      setSortId: (sortId: CategorySortId) => void
    }
    filter: {
      /** The server's filters, each with the chosen values in place of the offered ones. */
      filters: ProductFilter[]
      getFilters: (categoryId: string) => ProductFilter[]
      getFilter: (filterId: string) => ProductFilter | undefined
      getFilterValues: (filterId: string, categoryId: string) => ProductFilterValue[]
      clearFilter: (filterId: string) => void
      clearValues: (filterId: string) => () => void
      clearAllFilters: () => void
      filterValueSetter: (filter: ProductFilter, categoryId: string) => FilterValueSetter
    }
  }
}

// One list for all empty answers: a new one each time would redraw every component that reads it.
const NO_FILTERS: ProductFilter[] = []
const NO_VALUES: ProductFilterValue[] = []

/** Customers choose one rating at a time. */
const SINGLE_VALUE_FILTER_ID = 'rating'

const isSameValue = (one: ProductFilterValue, other: ProductFilterValue) =>
  one.id === other.id && one.groupId === other.groupId

const toggleValue = ({ id, values }: ProductFilter, value: ProductFilterValue) => {
  if (values.some((chosen) => isSameValue(chosen, value))) {
    return values.filter((chosen) => !isSameValue(chosen, value))
  }
  return id === SINGLE_VALUE_FILTER_ID ? [value] : [...values, value]
}

/** Puts the filter with these values in its old place or at the end; a filter without values is not kept. */
const withValues = (filters: ProductFilter[], filter: ProductFilter, values: ProductFilterValue[]) => {
  if (values.length === 0) {
    return filters.filter(({ id }) => id !== filter.id)
  }
  return filters.some(({ id }) => id === filter.id)
    ? filters.map((stored) => (stored.id === filter.id ? { ...stored, values } : stored))
    : [...filters, { ...filter, values }]
}

export const createCategoryStateSlice: SliceBuilder<CategorySlice> = (set, get) => {
  const setFilters = (filters: ProductFilter[]) =>
    set((state) => {
      state.category.filter.filters = filters
    })

  const clearFilter = (filterId: string) =>
    setFilters(get().category.filter.filters.filter(({ id }) => id !== filterId))

  return {
    category: {
      categoryId: '',
      sort: {
        tileVariant: DEFAULT_TILE_VARIANT,
        sortObject: CATEGORY_SORTS.DEFAULT,
        toggleTileVariant: () =>
          set(({ category: { sort } }) => {
            sort.tileVariant = sort.tileVariant === 'ONE_HORIZONTAL' ? 'TWO_VERTICAL' : 'ONE_HORIZONTAL'
          }),
        setSortId: (sortId) =>
          set((state) => {
            state.category.sort.sortObject = CATEGORY_SORTS[sortId]
          }),
      },
      filter: {
        filters: [],
        getFilters: (categoryId) => {
          const { category } = get()
          return category.categoryId === categoryId ? category.filter.filters : NO_FILTERS
        },
        getFilter: (filterId) => get().category.filter.filters.find(({ id }) => id === filterId),
        getFilterValues: (filterId, categoryId) =>
          get()
            .category.filter.getFilters(categoryId)
            .find(({ id }) => id === filterId)?.values ?? NO_VALUES,
        clearFilter,
        clearValues: (filterId) => () => clearFilter(filterId),
        clearAllFilters: () => setFilters([]),
        filterValueSetter: (filter, categoryId) => (value, option, values) => {
          const { category } = get()
          const { filters } = category.filter

          if (option === 'clearFilter') {
            clearFilter(filter.id)
          } else if (category.categoryId !== categoryId) {
            set((state) => {
              state.category.categoryId = categoryId
              state.category.filter.filters = withValues([], filter, [...(values ?? []), ...(value ? [value] : [])])
            })
          } else if (option === 'replaceAllValuesByOne' && values) {
            setFilters(withValues(filters, filter, values))
          } else if (value) {
            const stored = filters.find(({ id }) => id === filter.id) ?? { ...filter, values: [] }
            setFilters(withValues(filters, filter, toggleValue(stored, value)))
          }
        },
      },
    },
  }
}
