import { getRecords } from '@/api/getRecords'
import type { UserMenuItemCount, UserMenuItemType } from '@/api/records/user'

const defaultMenuItem: UserMenuItemCount = { type: 'COMMENTS', allCount: 0, activeCount: 0 }

const findCount = (counts: UserMenuItemCount[] | undefined, type: UserMenuItemType) =>
  getRecords(counts).find((count) => count.type === type) ?? defaultMenuItem

export const getAllCount = (counts: UserMenuItemCount[] | undefined, type: UserMenuItemType) =>
  findCount(counts, type).allCount

/** "2/15" while some are active, else all of them. */
export const useBadgeCount = (counts: UserMenuItemCount[] | undefined) => (type: UserMenuItemType) => {
  const { activeCount, allCount } = findCount(counts, type)
  return activeCount > 0 && allCount ? `${activeCount}/${allCount}` : allCount
}
