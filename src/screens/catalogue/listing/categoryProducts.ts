import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { defaultPageable } from '@/api/paging'
import type { ProductListItem } from '@/api/records/product'
import { type PagedList, usePagedList } from '@/components/lists/usePagedList'
import { preloadRead } from '@/data/reading/preloadRead'
import { useCategoryFilters, useCategorySort } from '@/state/catalogue/categoryHooks'
import { useStore } from '@/state/store/useStore'
import { mapCustomGroupFilterValues } from '../filters/selectedFilters'

export const MISSING_CATEGORY_ERROR = { MissingInfo: 'Chybí informace ke kategoriím.' }
const CATEGORY_LIST = { pageSize: defaultPageable.pageSize, errorTexts: MISSING_CATEGORY_ERROR }

export type ProductList = PagedList<ProductListItem>

/** Asks for the first products of a category before its page is drawn. */
export const preloadProducts = (id: string) => {
  const { sort, filter } = useStore.getState().category
  const { value, direction } = sort.sortObject
  const filters = mapCustomGroupFilterValues(filter.getFilters(id))
  preloadRead(CACHED_API.PRODUCTS_IN_CATEGORY, defaultPageable, id, { sort: value, direction }, filters)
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

/**
 * The products of a category, or of a sale by its sticker, under the customer's sort and filters. While these are chosen
 * on another page, nothing is read.
 */
export const useCategoryProducts = (
  api: typeof CACHED_API.PRODUCTS_IN_CATEGORY,
  categoryId: string,
  askedId = categoryId,
): ProductList => {
  const { value, direction } = useSeenValue(useCategorySort())
  const filters = mapCustomGroupFilterValues(useSeenValue(useCategoryFilters(categoryId)))
  return usePagedList(api, CATEGORY_LIST, askedId, { sort: value, direction }, filters)
}
