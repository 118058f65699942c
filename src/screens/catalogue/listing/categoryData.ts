import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { useApi } from '@/data/reading/useApi'

/** A web page that the application has no counterpart for. */
const CONFIGURATOR_NAME = 'Konfigurátor PC sestav'

/** What stands below a category. The server lists the category itself among them. */
export const useCategoryData = (id: string) => {
  const read = useApi(CACHED_API.CATEGORIES, id)
  const categories = getRecords(read.data).filter(
    (node) => node.name !== CONFIGURATOR_NAME && !(node.id === id && node.type === 'category'),
  )
  return { ...read, data: read.data && categories }
}
