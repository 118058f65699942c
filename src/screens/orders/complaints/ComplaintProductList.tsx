import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { defaultPageable, mergeInfiniteData, type PagedResponse } from '@/api/paging'
import type { ComplainableProductRecord } from '@/api/records/afterSales'
import { RecordList, type RecordListState } from '@/components/lists/RecordList'
import { Empty, EmptyBasketIcon } from '@/components/notices/Empty'
import { increment } from '@/core/presence'
import type { PagedReadHandle } from '@/data/reading/useInfiniteApi'
import { SearchInput } from '@/shop/search/SearchInput'
import { PurchaseTile } from '../PurchaseTile'

type PurchasesPage = PagedResponse<ComplainableProductRecord>

type ComplaintProductListProps = Pick<RecordListState, 'handle' | 'reading'> & {
  productData?: PurchasesPage[]
  isValidating: boolean
  setSize: PagedReadHandle<PurchasesPage>['setSize']
  onPageChange: (page: number) => void
  newComplaint: (purchase: ComplainableProductRecord) => void
  searchText: string
  setSearchText: (text: string) => void
}

export const ComplaintProductList = ({
  productData,
  isValidating,
  setSize,
  onPageChange,
  newComplaint,
  searchText,
  setSearchText,
  ...state
}: ComplaintProductListProps) => {
  const navigation = useNavigation()
  // The field keeps its own text. If it got each searched text back, it would lose the letters typed since.
  const [firstText] = useState(searchText)
  const list = mergeInfiniteData(productData)

  return (
    <>
      <SearchInput phrase={firstText} setSearchText={setSearchText} />
      <RecordList
        {...state}
        items={list?.items ?? []}
        numColumns={2}
        renderItem={({ item }) => (
          <PurchaseTile
            product={item.product}
            dateLabel="Koupeno:"
            date={item.bought}
            action="Reklamovat"
            onPress={() => newComplaint(item)}
          />
        )}
        keyExtractor={({ orderId, deliveryRowId }) => `${orderId}-${deliveryRowId}`}
        empty={
          <Empty
            title="Nic jsme nenašli"
            icon={EmptyBasketIcon}
            action={{ title: 'Zobrazit objednávky', onPress: () => navigation.navigate('Orders') }}
          />
        }
        paging={{
          pager: list?.pager,
          onPageChange,
          onLoadMore: () => void setSize(increment),
          isLoadingMore: isValidating,
          loadMoreCount: defaultPageable.pageSize,
        }}
      />
    </>
  )
}
