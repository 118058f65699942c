import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import type { SortOrder } from '@/api/paging'
import { usePagedList } from '@/components/lists/usePagedList'
import type { ProductList } from '../listing/categoryProducts'

export const DEFAULT_PRODUCTS_IN_SEARCH_PAGESIZE = 20
const SEARCH_LIST = { pageSize: DEFAULT_PRODUCTS_IN_SEARCH_PAGESIZE }

/**
 * The products found for this text, sort and page. Those of an earlier sort or page are never shown meanwhile: they
 * would look like the answer. Nor is an answer that comes while the customer types on: drawing it would delay the next
 * letter.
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
