import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { useApi } from '@/data/reading/useApi'
import { useLaggyApiInScreen } from '@/data/reading/useLaggyApiInScreen'
import type { CategoryFilterParams } from '@/navigation/routes'
import { useCategoryFilters } from '@/state/catalogue/categoryHooks'
import { CATEGORIES_FILTER_API, CATEGORIES_SALES_FILTER_API } from './categoryRequests'

/** A web page that the application has no counterpart for. */
const CONFIGURATOR_NAME = 'Konfigurátor PC sestav'

const useCategoriesData = (id: string) => useApi(CACHED_API.CATEGORIES, id)

/** What stands below a category. The server lists the category itself among them. */
export const useCategoryData = (id: string) => {
  const read = useCategoriesData(id)
  const categories = getRecords(read.data).filter(
    (node) => node.name !== CONFIGURATOR_NAME && !(node.id === id && node.type === 'category'),
  )
  return { ...read, data: read.data && categories }
}

export const NO_FILTERS = 'V této části se momentálně nenachází žádný filter.'

/** A sale is known by its sticker, a category by its id; the selected filters are kept under the id for both. */
export const useLaggingFilterData = ({ id, stickerSemanticUrl }: CategoryFilterParams) => {
  const api = stickerSemanticUrl ? CATEGORIES_SALES_FILTER_API : CATEGORIES_FILTER_API
  const { data, ...read } = useLaggyApiInScreen(api, stickerSemanticUrl || id, useCategoryFilters(id))
  const filters = getRecords(data).map((filter) => ({ ...filter, values: getRecords(filter.values) }))
  return { ...read, data: data && filters }
}
