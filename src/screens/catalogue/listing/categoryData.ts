import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { useApi } from '@/data/reading/useApi'

/** This category is a page of the shop's web site, which the application does not have. */
const CONFIGURATOR_NAME = 'Konfigurátor PC sestav'

/** The lower categories of a category. The server lists the category itself among them. */
export const useCategoryData = (id: string) => {
  const read = useApi(CACHED_API.CATEGORIES, id)
  const categories = getRecords(read.data).filter(
    (node) => node.name !== CONFIGURATOR_NAME && !(node.id === id && node.type === 'category'),
  )
  return { ...read, data: read.data && categories }
}
