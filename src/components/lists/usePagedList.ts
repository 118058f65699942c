import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import type { CachedApiDef } from '@/api/CACHED_API'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { mergeInfiniteData, type Pageable, type PagedResponse, type PagerInfo } from '@/api/paging'
import { Popup } from '@/core/Popup'
import { isDefined } from '@/core/presence'
import { createPageKeys, type PagedReadHandle, useInfiniteApi } from '@/data/reading/useInfiniteApi'
import { useLaggyData } from '@/data/reading/useLaggyApiInScreen'
import { useEnvironmentUrl } from '@/state/session/environmentHooks'
import { type PageErrorTexts, useMistakes } from '../page/pageErrors'

const EMPTY_ANSWER = new Error('The shop answered without a body')

export type ListApi<Item, Args extends unknown[]> = CachedApiDef<
  [pageable: Pageable, ...question: Args],
  PagedResponse<Item>
>

export type ListOptions = { pageSize: number; errorTexts?: PageErrorTexts }

/** The pages of a listing from the first one on. */
const checkPages = <Page extends { pager: PagerInfo }>(read: PagedReadHandle<Page>, firstPage: number) => {
  const first = read.data?.[0]
  if (!first?.pager) {
    return { ...read, data: undefined, error: read.error ?? (read.data && EMPTY_ANSWER), isPastEnd: false }
  }
  const isPastEnd = firstPage > 1 && firstPage > first.pager.pagesTotal
  return { ...read, data: isPastEnd ? undefined : read.data, isPastEnd }
}

/** The cache remembers how far a list was read, but whoever comes to it again starts with one page. */
const forgetMorePages = (setSize: (size: number) => unknown) => {
  try {
    setSize(1)
  } catch {
    // When the whole application is taken down, the cache goes first.
  }
}

/** Says that more items could not be read, and gives up on them, so that they can be asked for again. */
const useMoreFailure = (
  { data, error, isValidating, size, setSize }: Omit<PagedReadHandle<unknown>, 'mutate'>,
  count: number,
) => {
  const hasFailed = !!data && size > count && !isValidating && (!!error || data.length > count)
  const giveUp = useEffectEvent(() => {
    Popup.show(getRequestErrorMessage(error, 'Další položky se nepodařilo načíst.'))
    void setSize(count)
  })

  useEffect(() => {
    if (hasFailed) giveUp()
  }, [hasFailed])
}

/**
 * A paged list with the ways to see more of it. Its question is what the read takes besides the paging, here two
 * values: `usePagedList(CACHED_API.USER_INVOICES, { pageSize: 30 }, isLoggedIn, filter)`.
 */
export const usePagedList = <Item, Args extends unknown[]>(
  api: ListApi<Item, Args>,
  { pageSize, errorTexts }: ListOptions,
  ...question: Args
) => {
  const [firstPage, setFirstPage] = useState(1)
  const asked = JSON.stringify(question)
  const [begun, setBegun] = useState(asked)
  if (begun !== asked) {
    setBegun(asked)
    setFirstPage(1)
  }
  const getKey = createPageKeys(useEnvironmentUrl(), { page: firstPage, pageSize }, api, question)
  const answer = useInfiniteApi(getKey, api)
  const read = checkPages(answer, firstPage)
  const { setSize, isValidating } = read
  // The list may have become shorter since the customer went to this page.
  if (read.isPastEnd) {
    setFirstPage(1)
  }

  const { data, isLagging } = useLaggyData(read)
  const mistakes = useMistakes(read, errorTexts)
  const failure = isValidating ? undefined : mistakes.find(({ is }) => is)
  // A page that was answered without a body can be asked for again.
  const pages = data?.filter(isDefined) ?? []
  const list = mergeInfiniteData(pages)
  useMoreFailure(read, pages.length)

  // Without pages, resetting would delete the failure: the next list would neither show it nor ask the shop again.
  const hasPages = !!answer.data
  useLayoutEffect(() => (hasPages ? () => forgetMorePages(setSize) : undefined), [hasPages, setSize])

  return {
    /** For `PageContainer`: it has data as long as there is anything to show. */
    read: { ...read, data },
    failure,
    items: failure ? [] : (list?.items ?? []),
    /** Stays when a page fails, so that the customer can go to another one. */
    pager: list && { ...list.pager, ...(failure && { page: firstPage }) },
    isDone: !!failure || !!list,
    /** The former items are still shown while the new ones load. */
    isLagging,
    isLoadingMore: isValidating && !isLagging && read.size > pages.length,
    loadMore: () => void setSize(pages.length + 1),
    firstPage,
    /** As a text, to compare: another question begins with its first page. */
    question: asked,
    showPage: (page: number) => {
      setFirstPage(page)
      // The customer may choose the page that is shown already, after loading more pages below it.
      if (page === firstPage) {
        void setSize(1)
      }
    },
  }
}

export type PagedList<Item> = ReturnType<typeof usePagedList<Item, unknown[]>>
