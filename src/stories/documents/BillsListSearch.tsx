import type { PagerInfo } from '@/api/paging'
import { DebouncedSearchInput } from '@/components/inputs/DebouncedSearchInput'
import { RecordList } from '@/components/lists/RecordList'
import { Empty } from '@/components/notices/Empty'
import type { BillContainerProps } from '@/screens/orders/documents/BillContainer'
import { keyExtractor, renderItem } from '@/screens/orders/documents/BillsList'
import { IconInvoice } from '@/screens/orders/pictures'

type BillsListSearchProps = {
  items: BillContainerProps[]
  pager?: PagerInfo
  setPage: (page: number) => void
  onLoadMore: () => void
  isValidating: boolean
  searchText: string
  setSearchText: (text: string) => void
}

/** Invoices found by their number. */
export const BillsListSearch = ({
  items,
  pager,
  setPage,
  onLoadMore,
  isValidating,
  searchText,
  setSearchText,
}: BillsListSearchProps) => (
  <>
    <DebouncedSearchInput
      placeholder="číslo faktury"
      autoFocus={false}
      debounceMs={200}
      defaultValue={searchText}
      onSearchChange={setSearchText}
    />
    <RecordList
      items={items}
      renderItem={renderItem}
      keyExtractor={keyExtractor}
      empty={<Empty title="Zobrazit všechny faktury" icon={IconInvoice} action="back" />}
      paging={{ pager, onPageChange: setPage, onLoadMore, isLoadingMore: isValidating }}
    />
  </>
)
