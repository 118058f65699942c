import { StyleSheet } from 'react-native'
import type { SortOrder } from '@/api/paging'
import { BadgePicker } from '@/components/notices/badges'
import { gap, sizes } from '@/theme/tokens'

export type SortOption = SortOrder & {
  /** Sort and direction, as in "PRICE-ASC". */
  id: string
  text: string
}

/** Begins with the active sort. */
export type Sorts = readonly [SortOption, ...SortOption[]]

/** An unknown id changes nothing. */
export const activateSort = (sorts: Sorts, id: string): Sorts => {
  const active = sorts.find((sort) => sort.id === id)
  return active ? [active, ...sorts.filter((sort) => sort !== active)] : sorts
}

export type SortBadgeProps = {
  sorts: Sorts
  setSorts: (sorts: Sorts) => void
  withHorizontalPadding?: boolean
}

/** A row of badges to sort a list by. */
export const SortBadge = ({ sorts, setSorts, withHorizontalPadding }: SortBadgeProps) => (
  <BadgePicker
    items={sorts}
    onItemPress={(id) => setSorts(activateSort(sorts, id))}
    contentStyle={[styles.strip, withHorizontalPadding && styles.paddedStrip]}
  />
)

const styles = StyleSheet.create({
  strip: { paddingBottom: gap.gap16 },
  paddedStrip: { paddingHorizontal: sizes.screenHorizontalPadding },
})
