import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import type { Pageable } from '@/api/paging'
import { useApiInScreen } from '@/data/reading/useApi'
import { useGettingKey, useInfiniteApi } from '@/data/reading/useInfiniteApi'

const PLIM_API_PAGESIZE = 10
const defaultPlimPageable: Pageable = { page: 1, pageSize: PLIM_API_PAGESIZE }

/** The page of a list that shows one at a time. */
export const usePageable = () => {
  const [page, setPage] = useState(1)
  return { setPage, pageable: { page, pageSize: PLIM_API_PAGESIZE } }
}

export const usePlimDataInfinite = () =>
  useInfiniteApi(useGettingKey(defaultPlimPageable, CACHED_API.PLIM), CACHED_API.PLIM)

export const usePlimMenuData = () => useApiInScreen(CACHED_API.PLIM_MENU)

export const usePlimSubCategoryData = (subCategory: string, category: string, pageable: Pageable) =>
  useApiInScreen(CACHED_API.PLIM_SUBCATEGORY, pageable, subCategory, category)

export const usePlimTagData = (tag: string, pageable: Pageable) => useApiInScreen(CACHED_API.PLIM_TAG, pageable, tag)

export const useArticlesData = (id: string) => useApiInScreen(CACHED_API.ARTICLES, id)
