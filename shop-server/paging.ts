import type { PagedResponse } from '@/api/paging'

const MAX_PAGE_SIZE = 200

const readNumber = (text: string | null, fallback: number) => {
  const number = Number(text ?? fallback)
  return Number.isSafeInteger(number) && number > 0 ? number : fallback
}

/** A page past the end is an empty page. */
export const getPage = <Item>(items: Item[], query: URLSearchParams): PagedResponse<Item, never> => {
  const page = readNumber(query.get('page'), 1)
  const pageSize = Math.min(readNumber(query.get('pageSize'), 30), MAX_PAGE_SIZE)

  return {
    items: items.slice((page - 1) * pageSize, page * pageSize),
    pager: { page, pageSize, pagesTotal: Math.max(1, Math.ceil(items.length / pageSize)), itemsTotal: items.length },
  }
}
