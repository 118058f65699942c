import { SortBadge, type SortBadgeProps } from '@/shop/search/SortBadge'
import { saveActiveSort } from './searchSorts'

/** The next search begins with the sort that is chosen here, also after a restart. */
export const SearchSortBadge = ({ setSorts, ...badges }: SortBadgeProps) => (
  <SortBadge
    {...badges}
    setSorts={(chosen) => {
      setSorts(chosen)
      void saveActiveSort(chosen[0].id)
    }}
  />
)
