import type { ListApi, ListOptions } from '@/components/lists/usePagedList'
import { useRecordList } from '@/components/lists/useRecordList'
import { useIsLoggedIn } from '@/state/session/authHooks'

/** In an address they would lead to another folder of the shop. */
const DOTS = ['.', '..']

/** Records of the customer that are found by a text in their address. Of dots alone the shop is not asked: nothing has such a name. */
export const useSearchedList = <Item>(api: ListApi<Item, [boolean, string]>, options: ListOptions, text: string) => {
  const isNameless = DOTS.includes(text)
  const list = useRecordList(api, options, useIsLoggedIn() && !isNameless, text)
  const read = { ...list.read, data: [] }
  return isNameless ? { ...list, read, reading: { ...list.reading, read, isLoading: false } } : list
}
