import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import type { CachedApiDef } from '@/api/CACHED_API'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { defaultPageable, mergeInfiniteData, type Pageable } from '@/api/paging'
import type { ProductListPage } from '@/api/records/category'
import { type PageErrorTexts, useMistakes } from '@/components/page/pageErrors'
import { Popup } from '@/core/Popup'
import { isDefined } from '@/core/presence'
import { preloadRead } from '@/data/preloadRead'
import { type PagedReadHandle, useGettingKey, useInfiniteApi } from '@/data/useInfiniteApi'
import { useCategoryFilters, useCategorySort } from '@/state/catalogue/categoryHooks'
import { useStore } from '@/state/store/useStore'
import { CATEGORIES_SALES_PRODUCTS_API, PRODUCTS_IN_CATEGORY_API, type ProductsApi } from './categoryRequests'
import { mapCustomGroupFilterValues } from './selectedFilters'
import { useLaggyData } from './useLaggyApiInScreen'

export const MISSING_CATEGORY_ERROR = { MissingInfo: 'Chybí informace ke kategoriím.' }
const EMPTY_ANSWER = new Error('The shop answered without a body')

export type ListApi<Args extends unknown[]> = CachedApiDef<[pageable: Pageable, ...question: Args], ProductListPage>

/** Stands alone, because React Compiler passes over a function that spreads into a hook. */
const useRead = <Args extends unknown[]>(api: ListApi<Args>, firstPageable: Pageable, question: Args) => {
  'use no memo'
  return useInfiniteApi(useGettingKey(firstPageable, api, ...question), api)
}

/** The pages of a listing from the first one on. */
const useProductPages = <Args extends unknown[]>(api: ListApi<Args>, firstPageable: Pageable, question: Args) => {
  const read = useRead(api, firstPageable, question)
  const firstPage = firstPageable.page
  const first = read.data?.[0]

  if (!first?.pager) {
    return { ...read, data: undefined, error: read.error ?? (read.data && EMPTY_ANSWER), isPastEnd: false }
  }
  const isPastEnd = firstPage > 1 && firstPage > first.pager.pagesTotal
  return { ...read, data: isPastEnd ? undefined : read.data, isPastEnd }
}

/** The cache remembers how far a list was read, but whoever comes to it again starts with one page. */
const forgetMorePages = (setSize: (size: number) => unknown) => {
  try {
    setSize(1)
  } catch {
    // When the whole application is taken down, the cache goes first.
  }
}

/** Says that more products could not be read, and gives up on them, so that they can be asked for again. */
const useMoreFailure = (
  { data, error, isValidating, size, setSize }: Omit<PagedReadHandle<unknown>, 'mutate'>,
  count: number,
) => {
  const hasFailed = !!data && size > count && !isValidating && (!!error || data.length > count)
  const giveUp = useEffectEvent(() => {
    Popup.show(getRequestErrorMessage(error, 'Další produkty se nepodařilo načíst.'))
    void setSize(count)
  })

  useEffect(() => {
    if (hasFailed) giveUp()
  }, [hasFailed])
}

/** What a listing shows of the products that answer a question, and the ways to see more. */
export const useProductList = <Args extends unknown[]>(
  api: ListApi<Args>,
  { pageSize, errorTexts }: { pageSize: number; errorTexts?: PageErrorTexts },
  ...question: Args
) => {
  const [firstPage, setFirstPage] = useState(1)
  const read = useProductPages(api, { page: firstPage, pageSize }, question)
  const { setSize, isValidating } = read
  // New filters may leave fewer pages than the one that the customer had gone to.
  if (read.isPastEnd) {
    setFirstPage(1)
  }

  const { data, isLagging } = useLaggyData(read)
  const mistakes = useMistakes(read, errorTexts)
  const failure = isValidating ? undefined : mistakes.find(({ is }) => is)
  // A page that was answered without a body can be asked for again.
  const pages = data?.filter(isDefined) ?? []
  const list = mergeInfiniteData(pages)
  useMoreFailure(read, pages.length)

  useLayoutEffect(() => () => forgetMorePages(setSize), [setSize])

  return {
    /** For the frame of the page: it has an answer as long as there is anything to show. */
    read: { ...read, data },
    failure,
    products: failure ? [] : (list?.items ?? []),
    /** Stays when a page fails, as the way to the others. */
    pager: list && { ...list.pager, ...(failure && { page: firstPage }) },
    isDone: !!failure || !!list,
    /** The products of the former question stand in for those on their way. */
    isLagging,
    isLoadingMore: isValidating && !isLagging && read.size > pages.length,
    loadMore: () => void setSize(pages.length + 1),
    showPage: (page: number) => {
      setFirstPage(page)
      // Pages may have been added to the very page that is chosen again.
      if (page === firstPage) {
        void setSize(1)
      }
    },
  }
}

export type ProductList = ReturnType<typeof useProductList>

const CATEGORY_LIST = { pageSize: defaultPageable.pageSize, errorTexts: MISSING_CATEGORY_ERROR }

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
  return useProductList(api, CATEGORY_LIST, id, direction, value, filters)
}

export const useProductsData = (id: string) => useCategoryProducts(PRODUCTS_IN_CATEGORY_API, id, id)

export const useSalesProductsData = (sticker: string | undefined, id: string) =>
  useCategoryProducts(CATEGORIES_SALES_PRODUCTS_API, sticker, id)
