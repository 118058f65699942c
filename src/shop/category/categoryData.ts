import { CACHED_API } from '@/api/CACHED_API'
import { useApi, useApiInScreen } from '@/data/useApi'

export const useRedMenuData = () => useApiInScreen(CACHED_API.RED_MENU)

export const useCategorySalesData = () => useApi(CACHED_API.CATEGORIES_SALES)
