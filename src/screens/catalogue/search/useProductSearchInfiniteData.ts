import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import type { SortOrder } from '@/api/paging'
import type { ProductListItem } from '@/api/records/product'
import { type ListApi, usePagedList } from '@/components/lists/usePagedList'
import { SEARCH_FETCHER_CONFIG } from '@/data/reading/fetcherConfig'
import type { ProductList } from '../categoryProducts'

const PRODUCT_SEARCH_API: ListApi<ProductListItem, [query: string, order: SortOrder]> = {
  ...CACHED_API.SEARCH_PRODUCTS,
  url: (pageable, query, order) => CACHED_API.SEARCH_PRODUCTS.url(query, pageable, order),
  fetcherConfig: SEARCH_FETCHER_CONFIG,
}

export const DEFAULT_PRODUCTS_IN_SEARCH_PAGESIZE = 20
const SEARCH_LIST = { pageSize: DEFAULT_PRODUCTS_IN_SEARCH_PAGESIZE }

/**
 * The products found, never those of an earlier sort or page: they would pass for the answer. Nor is an answer shown
 * that comes when the customer has typed on: the next letter would have to wait until the list is drawn.
 */
export const useProductSearchInfiniteData = (
  searchText: string,
  { sort, direction }: SortOrder,
  isOutdated: boolean,
): ProductList => {
  const list = usePagedList(PRODUCT_SEARCH_API, SEARCH_LIST, searchText, { sort, direction })
  const isAnswered = list.isDone && !list.isLagging
  const [isShown, setIsShown] = useState(isAnswered)
  if (isShown !== isAnswered && !(isAnswered && isOutdated)) {
    setIsShown(isAnswered)
  }

  return isAnswered && isShown
    ? list
    : { ...list, items: [], pager: undefined, failure: undefined, isDone: false, isLagging: false }
}
