import { CACHED_API, type CachedApiDef, inBackground } from '@/api/CACHED_API'
import { defaultFetcher } from '@/api/client'
import { getRecords } from '@/api/getRecords'
import { defaultPageable, type PagedResponse } from '@/api/paging'
import type { ProductListItem } from '@/api/records/product'
import type { RecommendedGroup } from '@/api/records/productDetail'
import { log } from '@/core/log'
import { provideKey } from '@/data/reading/fetcherConfig'
import { useApi, useApiInScreen } from '@/data/reading/useApi'
import { useInfiniteApi } from '@/data/reading/useInfiniteApi'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useEnvironmentUrl } from '@/state/session/environmentHooks'

export const useProductsData = (productId?: string) => useApi(CACHED_API.PRODUCTS, productId)

export const useProductsAvailabilityData = (productId?: string) =>
  useApiInScreen(CACHED_API.PRODUCTS_AVAILABILITY, productId)

export const useProductsDataAlternatives = (productId?: string) =>
  useApiInScreen(CACHED_API.ALTERNATIVE_PRODUCTS, productId)

export const useProductsPriceHistory = (productId?: string) =>
  useApiInScreen(CACHED_API.PRODUCTS_PRICE_HISTORY, productId)

export const useRelatedProductsData = (productId?: string, isInBackground = false) =>
  useApiInScreen({ ...CACHED_API.RELATED_PRODUCTS, isInBackground }, productId)

export const useRelatedAutoProductsData = (productId?: string, isInBackground = false) =>
  useApiInScreen({ ...CACHED_API.RELATED_AUTO_PRODUCTS, isInBackground }, productId)

export const useRelatedDocumentGroupProductsData = (groupId?: string | null, isInBackground = false) =>
  useApiInScreen({ ...CACHED_API.RELATED_DOCUMENT_GROUP_PRODUCTS, isInBackground }, groupId)

// These two stand far down on each page that shows them: the next page must not wait for them.

export const useProductsBetterStockProducts = (productId?: string) =>
  useApiInScreen(inBackground(CACHED_API.PRODUCTS_FEATURE_COMPARE), productId)

export const useLastVisitedProducts = () =>
  useApiInScreen(inBackground(CACHED_API.LAST_VISITED_PRODUCTS), defaultPageable, useIsLoggedIn())

/** A document group answers with a page, the two related reads with a plain list. */
export type RecommendedProducts = PagedResponse<ProductListItem> | ProductListItem[]

const getGroupKey = ({ type, groupId }: RecommendedGroup, environmentUrl: string, productId?: string) => {
  switch (type) {
    case 'DOCUMENT_GROUP':
      return provideKey(CACHED_API.RELATED_DOCUMENT_GROUP_PRODUCTS, environmentUrl, [groupId])
    case 'RELATED':
      return provideKey(CACHED_API.RELATED_PRODUCTS, environmentUrl, [productId])
    case 'RELATED_AUTOMATIC_IMPORTED':
      return provideKey(CACHED_API.RELATED_AUTO_PRODUCTS, environmentUrl, [productId])
    default:
      void log.error(`Could not create a cache key for a recommended group of type ${type}`)
      return null
  }
}

/** `getGroupKey` makes the keys, so this needs no arguments of its own. */
const RECOMMENDED_PRODUCTS: CachedApiDef<never, RecommendedProducts> = {
  ...CACHED_API.RELATED_DOCUMENT_GROUP_PRODUCTS,
  options: { ...CACHED_API.RELATED_DOCUMENT_GROUP_PRODUCTS.options, initialSize: 2 },
  fetcherConfig: {
    // One group that cannot be read must not take the others along.
    fetcher: (url: string) => defaultFetcher<RecommendedProducts>(url).catch(() => []),
  },
}

/** The products of the recommended groups, one group a page, the first two at once. */
export const useRelatedProductsDataInfinite = (productId?: string, groups?: readonly RecommendedGroup[] | null) => {
  const environmentUrl = useEnvironmentUrl()
  const getKey = (index: number) => {
    const group = getRecords(groups)[index]
    return group ? getGroupKey(group, environmentUrl, productId) : null
  }
  return useInfiniteApi(getKey, RECOMMENDED_PRODUCTS)
}
