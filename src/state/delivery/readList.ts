import { UNREADABLE_ANSWER } from '@/api/client'
import { getRecords } from '@/api/getRecords'
import { isArray } from '@/core/lists'

/** An answer without its list is nonsense. It says neither that nothing was found nor that a chosen place has gone. */
export const readList = <Item>(list?: readonly Item[] | null) => {
  if (!isArray(list)) {
    throw new Error(UNREADABLE_ANSWER)
  }
  return getRecords<Item>(list)
}
