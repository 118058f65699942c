import { CACHED_API, type CachedApiDef, type CacheKey } from '@/api/CACHED_API'
import { postFetcher } from '@/api/client'
import type { Pageable, SortDirection } from '@/api/paging'
import type { ProductFilter, ProductListPage, SelectedFilter } from '@/api/records/category'
import { provideDefaultKey } from '@/data/reading/fetcherConfig'
import { mapCustomGroupFilterValues } from './selectedFilters'

/** The filters are sent in the body, so they have to be part of the key. They are the last argument. */
const provideFilteredKey = <Args extends unknown[], Answer>(
  definition: CachedApiDef<Args, Answer>,
  environmentUrl: string,
  args: Args,
): CacheKey | null => {
  const url = provideDefaultKey(definition, environmentUrl, args)
  return url && [url, JSON.stringify(args.at(-1))]
}

const CATEGORY_PRODUCTS_FETCHER_CONFIG = {
  fetcher: (url: string, filters = '[]') =>
    postFetcher<ProductListPage>(url, { selectedFilters: JSON.parse(filters) satisfies SelectedFilter[] }),
  provideKey: provideFilteredKey,
}

const CATEGORY_FILTER_FETCHER_CONFIG = {
  fetcher: (url: string, filters = '[]') =>
    postFetcher<ProductFilter[]>(url, { selectedFilters: mapCustomGroupFilterValues(JSON.parse(filters)) }),
  provideKey: provideFilteredKey,
}

/** The products of a category or of a sale, page by page. */
export type ProductsApi = CachedApiDef<
  [pageable: Pageable, id: string | undefined, direction: SortDirection, sort: string, filters: SelectedFilter[]],
  ProductListPage
>
/** The filters that a category or a sale offers under a selection. */
export type FiltersApi = CachedApiDef<[id: string, filters: ProductFilter[]], ProductFilter[]>

export const PRODUCTS_IN_CATEGORY_API: ProductsApi = {
  ...CACHED_API.PRODUCTS_IN_CATEGORY,
  url: ({ page, pageSize }, id, direction, sort) =>
    CACHED_API.PRODUCTS_IN_CATEGORY.url(id, page, pageSize, direction, sort),
  // A customer who comes back from a product must find the list as it was.
  options: { revalidateOnFocus: false },
  fetcherConfig: CATEGORY_PRODUCTS_FETCHER_CONFIG,
}

export const CATEGORIES_SALES_PRODUCTS_API: ProductsApi = {
  ...CACHED_API.CATEGORY_SALES_PRODUCTS,
  url: ({ page, pageSize }, sticker, direction, sort) =>
    CACHED_API.CATEGORY_SALES_PRODUCTS.url(sticker, page, pageSize, direction, sort),
  fetcherConfig: CATEGORY_PRODUCTS_FETCHER_CONFIG,
}

export const CATEGORIES_FILTER_API: FiltersApi = {
  ...CACHED_API.CATEGORY_FILTERS,
  options: {},
  fetcherConfig: CATEGORY_FILTER_FETCHER_CONFIG,
}

export const CATEGORIES_SALES_FILTER_API: FiltersApi = {
  ...CACHED_API.CATEGORY_SALES_FILTERS,
  options: {},
  fetcherConfig: CATEGORY_FILTER_FETCHER_CONFIG,
}
