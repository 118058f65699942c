import type { PagerInfo } from '@/api/paging'
import type { InvoiceRecord } from '@/api/records/afterSales'
import { RecordList, type RecordListState } from '@/components/lists/RecordList'
import { Empty } from '@/components/notices/Empty'
import { FilterRow } from '../FilterRow'
import { IconInvoice } from '../pictures'
import { BillContainer, type BillContainerProps } from './BillContainer'
import { INITIAL_PAGE_SIZE } from './invoices'

type BillsListProps = RecordListState & {
  items: BillContainerProps[]
  /** The chosen filter. */
  value: string
  onSelectPress: () => void
  pager?: PagerInfo
  setPage: (page: number) => void
  onLoadMore: () => void
  isValidating: boolean
}

export const BillsList = ({
  value,
  onSelectPress,
  pager,
  setPage,
  onLoadMore,
  isValidating,
  ...list
}: BillsListProps) => (
  <>
    <FilterRow title={value} onPress={onSelectPress} />
    <RecordList
      {...list}
      renderItem={renderItem}
      keyExtractor={keyExtractor}
      initialNumToRender={4}
      maxToRenderPerBatch={5}
      empty={<EmptyInvoiceComponent />}
      paging={{
        pager,
        onPageChange: setPage,
        onLoadMore,
        isLoadingMore: isValidating,
        loadMoreCount: INITIAL_PAGE_SIZE,
      }}
    />
  </>
)

export const renderItem = ({ item }: { item: BillContainerProps }) => <BillContainer {...item} />
export const keyExtractor = ({ code }: InvoiceRecord) => code

const EmptyInvoiceComponent = () => <Empty title="Nemáte žádné faktury" icon={IconInvoice} action="home" />
