import { useState } from 'react'
import { getRecords } from '@/api/getRecords'
import type { PagedResponse } from '@/api/paging'
import { HeaderFilter } from '@/components/lists/HeaderFilter'
import { RecordList } from '@/components/lists/RecordList'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { NothingToReturn } from './NothingToReturn'
import { ReturnProductTile } from './ReturnProductTile'
import { getFilteredItems, type SelectedSort, SORTS } from './returnFilters'
import type { ReturnProductRecord } from './returnRecords'

type ReturnProductsListPageProps = {
  data?: PagedResponse<ReturnProductRecord>
  onPress: (item: ReturnProductRecord) => void
  onPageChange: (page: number) => void
}

/** The returns that the customer has created. */
export const ReturnProductsListPage = ({ data, onPress, onPageChange }: ReturnProductsListPageProps) => {
  const [sort, setSort] = useState<SelectedSort>('ALL')
  const items = getRecords(data?.items)
  const kept = getFilteredItems(sort, items)

  return (
    <ViewWithBackground>
      {items.length > 0 && (
        <HeaderFilter
          countText={`${kept.length} vrácení`}
          filters={SORTS}
          selectedFilter={sort}
          setSelectedFilter={setSort}
        />
      )}
      <RecordList
        items={kept}
        renderItem={({ item, index }) => (
          <ReturnProductTile item={item} onPress={onPress} withBorder={index < kept.length - 1} />
        )}
        keyExtractor={({ rmaReturnId }) => rmaReturnId}
        paging={{ pager: data?.pager, onPageChange }}
        empty={sort === 'ALL' && <NothingToReturn />}
      />
    </ViewWithBackground>
  )
}
