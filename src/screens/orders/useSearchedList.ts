import type { ListApi, ListOptions } from '@/components/lists/usePagedList'
import { useRecordList } from '@/components/lists/useRecordList'
import { useIsLoggedIn } from '@/state/session/authHooks'

/** In the path of a call, these would lead to another folder of the shop. */
const DOTS = ['.', '..']

/**
 * The customer's records that match a text. The text is a part of the call's path, so one of dots alone is not sent: it
 * would find nothing anyway.
 */
export const useSearchedList = <Item>(api: ListApi<Item, [boolean, string]>, options: ListOptions, text: string) => {
  const isOnlyDots = DOTS.includes(text)
  const list = useRecordList(api, options, useIsLoggedIn() && !isOnlyDots, text)
  const read = { ...list.read, data: [] }
  return isOnlyDots ? { ...list, read, reading: { ...list.reading, read, isLoading: false } } : list
}
