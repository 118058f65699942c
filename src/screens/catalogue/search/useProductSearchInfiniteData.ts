import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import type { SortOrder } from '@/api/paging'
import { usePagedList } from '@/components/lists/usePagedList'
import type { ProductList } from '../listing/categoryProducts'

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
  const list = usePagedList(CACHED_API.SEARCH_PRODUCTS, SEARCH_LIST, searchText, { sort, direction })
  const isAnswered = list.isDone && !list.isLagging
  const [isShown, setIsShown] = useState(isAnswered)
  if (isShown !== isAnswered && !(isAnswered && isOutdated)) {
    setIsShown(isAnswered)
  }

  return isAnswered && isShown
    ? list
    : { ...list, items: [], pager: undefined, failure: undefined, isDone: false, isLagging: false }
}
