import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { useApi, useApiInScreen } from '@/data/reading/useApi'

export const useRedMenuData = () => {
  const { data, ...read } = useApiInScreen(CACHED_API.RED_MENU)
  const items = getRecords(data?.items)
  // The shop always sells something, so a menu without categories is no answer and can be asked for again.
  return { ...read, data: items.length > 0 ? { items } : undefined }
}

export const useCategorySalesData = (definition = CACHED_API.CATEGORIES_SALES) => {
  const { data, ...read } = useApi(definition)
  return { ...read, data: data && getRecords(data) }
}
