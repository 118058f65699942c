import { useEffect, useState } from 'react'
import type { SortDirection } from '@/api/paging'
import { log } from '@/core/log'
import { storage } from '@/platform/storage/storage'
import { activateSort, type SortOption, type Sorts } from '@/shop/search/SortBadge'

const makeProductSearchSort = (sort: string, direction: SortDirection, text: string): SortOption => ({
  id: `${sort}-${direction}`,
  sort,
  direction,
  text,
})

const DEFAULT_PRODUCT_SEARCH_SORT = makeProductSearchSort('RELEVANCE', 'DESC', 'Relevantní')

const PRODUCT_SEARCH_SORTS: Sorts = [
  DEFAULT_PRODUCT_SEARCH_SORT,
  makeProductSearchSort('PRICE', 'ASC', 'Nejlevnější'),
  makeProductSearchSort('PRICE', 'DESC', 'Nejdražší'),
  makeProductSearchSort('NUMBER_OF_SALES', 'DESC', 'Nejprodávanější'),
  makeProductSearchSort('PUBLICATION_DATE', 'DESC', 'Nejnovější'),
]

const STORAGE_KEY = 'ProductsSearchStorageKey'

const loadSavedActiveSortId = async () => {
  try {
    return (await storage.getItem(STORAGE_KEY)) ?? DEFAULT_PRODUCT_SEARCH_SORT.id
  } catch (failure) {
    void log.error('Reading the saved search sort failed', failure)
    return DEFAULT_PRODUCT_SEARCH_SORT.id
  }
}

export const saveActiveSort = async (id: string) => {
  try {
    await storage.setItem(STORAGE_KEY, id)
  } catch (failure) {
    void log.error('Saving the search sort failed', failure)
  }
}

/**
 * The sorts of the product search, the active one first. There are none until the saved choice has been read:
 * a search sent earlier would have to be sent a second time.
 */
export const useSearchSorts = () => {
  const [sorts, setSorts] = useState<Sorts>()

  useEffect(() => {
    void loadSavedActiveSortId().then((id) => setSorts(activateSort(PRODUCT_SEARCH_SORTS, id)))
  }, [])

  return [sorts, setSorts] as const
}
