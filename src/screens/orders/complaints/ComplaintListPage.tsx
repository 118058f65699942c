import { useState } from 'react'
import type { ComplaintListPath } from '@/api/CACHED_API'
import { defaultPageable } from '@/api/paging'
import type { ComplaintRecord } from '@/api/records/afterSales'
import { FilterBar, FilterDialog } from '@/components/lists/FilterBar'
import { RecordList } from '@/components/lists/RecordList'
import { Empty } from '@/components/notices/Empty'
import { useModal } from '@/components/notices/Modal'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { isDefined } from '@/core/presence'
import { RmasIcon } from '../pictures'
import { ComplaintProduct } from './ComplaintProduct'
import { complaintCountHandler, complaints, getComplaintListTitle, getEmptyComponentTitle } from './complaintLists'
import { useGetComplaintsData } from './complaints'

/** The complaints that the customer has filed. */
export const ComplaintListPage = () => {
  const [filter, setFilter] = useState<ComplaintListPath>('rma')
  const dialog = useModal()
  const list = useGetComplaintsData(filter)

  return (
    <ViewWithBackground>
      <FilterBar
        countText={isDefined(list.itemsTotal) ? complaintCountHandler(filter, list.itemsTotal) : undefined}
        title={getComplaintListTitle(filter)}
        onPress={dialog.open}
      />
      <FilterDialog {...dialog} filters={complaints} selectedId={filter} onSelect={setFilter} />
      <RecordList
        handle={list.handle}
        reading={list.reading}
        items={list.items}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        empty={<Empty title={getEmptyComponentTitle(filter)} icon={RmasIcon} />}
        paging={{
          pager: list.pager,
          onPageChange: list.showPage,
          onLoadMore: list.loadMore,
          isLoadingMore: list.isLoadingMore,
          loadMoreCount: defaultPageable.pageSize,
        }}
      />
    </ViewWithBackground>
  )
}

const renderItem = ({ item }: { item: ComplaintRecord }) => <ComplaintProduct item={item} />
const keyExtractor = ({ rmaId }: ComplaintRecord) => rmaId
