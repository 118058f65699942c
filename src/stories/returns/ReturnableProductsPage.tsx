import { useState } from 'react'
import { getRecords } from '@/api/getRecords'
import type { PagedResponse } from '@/api/paging'
import { RecordList } from '@/components/lists/RecordList'
import { Empty } from '@/components/notices/Empty'
import { ViewWithBackground } from '@/components/page/ViewWithBackground'
import { PurchaseTile } from '@/screens/orders/PurchaseTile'
import { SearchField } from '@/screens/orders/SearchField'
import { IconEmptyReturns } from './IconEmptyReturns'
import { NothingToReturn } from './NothingToReturn'
import type { ReturnableProductRecord } from './returnRecords'

type ReturnableProductsPageProps = {
  data?: PagedResponse<ReturnableProductRecord>
  onPress: (item: ReturnableProductRecord) => void
  toOrders: () => void
  onPageChange: (page: number) => void
}

/** What was bought in the last two weeks and can go back. */
export const ReturnableProductsPage = ({ data, onPress, toOrders, onPageChange }: ReturnableProductsPageProps) => {
  const [filterText, setFilterText] = useState('')

  return (
    <ViewWithBackground>
      <SearchField placeholder="číslo smlouvy, produkt" onSearchChange={setFilterText} />
      <RecordList
        items={getRecords(data?.items).filter(({ product }) => product.name.includes(filterText))}
        numColumns={2}
        renderItem={({ item }) => (
          <PurchaseTile
            product={item.product}
            dateLabel="Vrácení do:"
            date={item.latestReturnDate}
            action="Vrátit zboží"
            onPress={() => onPress(item)}
          />
        )}
        paging={{ pager: data?.pager, onPageChange }}
        empty={
          filterText === '' ? (
            <NothingToReturn />
          ) : (
            <Empty
              title="Nic jsme nenašli."
              icon={IconEmptyReturns}
              action={{ title: 'Zobrazit objednávky', onPress: toOrders }}
            />
          )
        }
      />
    </ViewWithBackground>
  )
}
