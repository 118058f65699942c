import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { defaultPageable } from '@/api/paging'
import type { ProductListItem } from '@/api/records/product'
import { type PagedList, usePagedList } from '@/components/lists/usePagedList'
import { preloadRead } from '@/data/reading/preloadRead'
import { useCategoryFilters, useCategorySort } from '@/state/catalogue/categoryHooks'
import { useStore } from '@/state/store/useStore'
import { CATEGORIES_SALES_PRODUCTS_API, PRODUCTS_IN_CATEGORY_API, type ProductsApi } from './categoryRequests'
import { mapCustomGroupFilterValues } from './selectedFilters'

export const MISSING_CATEGORY_ERROR = { MissingInfo: 'Chybí informace ke kategoriím.' }
const CATEGORY_LIST = { pageSize: defaultPageable.pageSize, errorTexts: MISSING_CATEGORY_ERROR }

export type ProductList = PagedList<ProductListItem>

/** Asks for the first products of a category before its page is drawn. */
export const preloadProducts = (id: string) => {
  const { sort, filter } = useStore.getState().category
  const { direction, value } = sort.sortObject
  const filters = mapCustomGroupFilterValues(filter.getFilters(id))
  preloadRead(PRODUCTS_IN_CATEGORY_API, defaultPageable, id, direction, value, filters)
}

/** The value as it was when the screen was last looked at. */
const useSeenValue = <Value>(value: Value) => {
  const isFocused = useIsFocused()
  const [seen, setSeen] = useState(value)
  if (isFocused && seen !== value) {
    setSeen(value)
  }
  return isFocused ? value : seen
}

/** The products under the customer's sort and filters. While these are chosen on another page, nothing is read. */
const useCategoryProducts = (api: ProductsApi, id: string | undefined, categoryId: string) => {
  const { direction, value } = useSeenValue(useCategorySort())
  const filters = mapCustomGroupFilterValues(useSeenValue(useCategoryFilters(categoryId)))
  return usePagedList(api, CATEGORY_LIST, id, direction, value, filters)
}

export const useProductsData = (id: string) => useCategoryProducts(PRODUCTS_IN_CATEGORY_API, id, id)

export const useSalesProductsData = (sticker: string | undefined, id: string) =>
  useCategoryProducts(CATEGORIES_SALES_PRODUCTS_API, sticker, id)
