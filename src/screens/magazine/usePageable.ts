import { useState } from 'react'
import { defaultPageable } from '@/api/paging'

/** The page that a paged list shows. */
export const usePageable = (pageSize = defaultPageable.pageSize) => {
  const [page, setPage] = useState(defaultPageable.page)
  return { page, setPage, pageable: { page, pageSize } }
}
