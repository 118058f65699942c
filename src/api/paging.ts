import { getRecords } from './getRecords'

export type Pageable = {
  /** Counted from 1. */
  page: number
  pageSize: number
}

export type PagerInfo = {
  page: number
  pageSize: number
  pagesTotal: number
  itemsTotal: number
}

export type PagedResponse<Item, Filter = unknown> = {
  items: Item[]
  pager: PagerInfo
  filter?: Filter
}

export type SortDirection = 'ASC' | 'DESC'

export type SortOrder<Sort extends string = string> = {
  sort: Sort
  direction: SortDirection
}

/** For product reviews only, which come in longer pages. */
export const DEFAULT_PAGEABLE: Pageable = { page: 1, pageSize: 50 }

export const defaultPageable: Pageable = { page: 1, pageSize: 30 }

/** A query with paging alone ends with "&". That has to stay, because some paths append a word to it. */
export const getUrlParams = (pageable?: Pageable, order?: SortOrder) => {
  if (!pageable && !order) {
    return ''
  }
  const paging = pageable ? `page=${pageable.page}&pageSize=${pageable.pageSize}` : ''
  const sorting = order ? `sort=${order.sort}&direction=${order.direction}` : ''
  return `?${paging}&${sorting}`
}

/** Gives null when the list is complete. */
export const getNextPageable = <First extends Pageable>(
  first: First,
  previous?: { pager?: PagerInfo } | null,
): First | null => {
  if (!previous) {
    return first
  }
  // A page without its pager cannot tell what follows it, so the list ends there.
  if (!previous.pager?.page) {
    return null
  }
  const page = Number(previous.pager.page) + 1
  return page > previous.pager.pagesTotal ? null : { ...first, page }
}

export const mergeInfiniteData = <Page extends { items: unknown[] }>(pages?: Page[]): Page | undefined => {
  const last = pages?.at(-1)
  return last && { ...last, items: pages?.flatMap((page) => getRecords(page?.items)) ?? [] }
}
