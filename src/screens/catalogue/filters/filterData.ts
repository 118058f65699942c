import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { useLaggyApiInScreen } from '@/data/reading/useLaggyApiInScreen'
import type { CategoryFilterParams } from '@/navigation/routes'
import { useCategoryFilters } from '@/state/catalogue/categoryHooks'
import { mapCustomGroupFilterValues } from './selectedFilters'

export const NO_FILTERS = 'V této části se momentálně nenachází žádný filter.'

/** A sale is known by its sticker, a category by its id; the selected filters are kept under the id for both. */
export const useLaggingFilterData = ({ id, stickerSemanticUrl }: CategoryFilterParams) => {
  const api = stickerSemanticUrl ? CACHED_API.CATEGORY_SALES_FILTERS : CACHED_API.CATEGORY_FILTERS
  const selected = mapCustomGroupFilterValues(useCategoryFilters(id))
  const { data, ...read } = useLaggyApiInScreen(api, stickerSemanticUrl || id, selected)
  const filters = getRecords(data).map((filter) => ({ ...filter, values: getRecords(filter.values) }))
  return { ...read, data: data && filters }
}
