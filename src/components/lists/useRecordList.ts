import { useRef, useState } from 'react'
import type { FlatList } from 'react-native'
import { type ListApi, type ListOptions, usePagedList } from './usePagedList'

/**
 * A paged list of the customer's records for `RecordList`. Rows of a former page stand in for those of the chosen one,
 * but never those of another filter or text: they would pass for the answer.
 */
export const useRecordList = <Item, Args extends unknown[]>(
  api: ListApi<Item, Args>,
  options: ListOptions,
  ...question: Args
) => {
  'use no memo'
  const list = usePagedList(api, options, ...question)
  const handle = useRef<FlatList>(null)
  const { question: asked } = list
  const [answered, setAnswered] = useState(asked)

  // After a failure the list still holds the rows of the former question.
  if (answered !== asked && !list.isLagging && !list.failure) {
    setAnswered(asked)
  }
  const isAnswered = list.isDone && answered === asked && !list.failure

  return {
    handle,
    read: list.read,
    items: isAnswered ? list.items : [],
    itemsTotal: isAnswered ? list.pager?.itemsTotal : undefined,
    /** Undefined until the chosen page has loaded. */
    pager: isAnswered && !list.isLagging ? list.pager : undefined,
    /** Whether items and counts belong to the present question. */
    isAnswered,
    loadMore: list.loadMore,
    isLoadingMore: list.isLoadingMore,
    showPage: (page: number) => {
      handle.current?.scrollToOffset({ offset: 0, animated: false })
      list.showPage(page)
    },
    /** What `RecordList` needs to know of the reading. */
    reading: {
      question: asked,
      read: list.read,
      failure: list.failure,
      isLoading: !isAnswered && !list.failure,
      isOutdated: list.isLagging,
    },
  }
}

export type RecordListRead<Item> = ReturnType<typeof useRecordList<Item, unknown[]>>
