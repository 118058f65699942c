import { useState } from 'react'
import type { SelectedComplaintsHeaderFilter } from '@/api/CACHED_API'
import { defaultPageable } from '@/api/paging'
import type { ComplaintRecord } from '@/api/records/afterSales'
import { HeaderFilter } from '@/components/lists/HeaderFilter'
import { RecordList } from '@/components/lists/RecordList'
import { Empty } from '@/components/notices/Empty'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { RmasIcon } from '../pictures'
import { ComplaintProduct } from './ComplaintProduct'
import { complaintCountHandler, complaints, getEmptyComponentTitle } from './complaintLists'
import { useGetComplaintsData } from './complaints'

/** The complaints that the customer has filed. */
export const ComplaintListPage = () => {
  const [filter, setFilter] = useState<SelectedComplaintsHeaderFilter>('rma')
  const list = useGetComplaintsData(filter)

  return (
    <ViewWithBackground>
      <HeaderFilter
        countText={list.isAnswered ? complaintCountHandler(filter, list.itemsTotal) : undefined}
        filters={complaints}
        selectedFilter={filter}
        setSelectedFilter={setFilter}
      />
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
