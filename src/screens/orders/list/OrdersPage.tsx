import { useState } from 'react'
import type { OrderRecord } from '@/api/records/order'
import { HeaderFilter } from '@/components/lists/HeaderFilter'
import { PagerFooter } from '@/components/lists/Pager'
import { RecordList } from '@/components/lists/RecordList'
import { Empty, EmptyBasketIcon } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import { useSingleRun } from '@/core/useSingleRun'
import { useUserData } from '@/data/userData'
import { OrderCard } from './OrderCard'
import { getOrdersCount, ORDERS_FILTERS, type OrdersFilter, ordersCountHandler, useOrdersData } from './ordersList'

export const OrdersPage = () => {
  const [filter, setFilter] = useState<OrdersFilter>('ALL')
  const user = useUserData()
  const list = useOrdersData(filter)
  const readAgain = () => Promise.all([user.mutate(), list.read.mutate()])
  const { run: refresh, isRunning: isRefreshing } = useSingleRun(readAgain)
  const count = getOrdersCount(filter, user.data, list)
  const paging = { pager: list.pager, onPageChange: list.showPage }

  const applyFilter = (chosen: OrdersFilter) => {
    setFilter(chosen)
    // On page 1, `showPage` would only scroll up the customer who has chosen the same filter again.
    if (list.pager?.page !== 1) list.showPage(1)
  }

  return (
    <PageContainer swr={{ ...user, mutate: readAgain }} isForCustomers fullscreen scrollable={false}>
      <HeaderFilter
        name="Orders"
        countText={list.isAnswered ? ordersCountHandler(count) : undefined}
        filters={ORDERS_FILTERS}
        selectedFilter={filter}
        setSelectedFilter={applyFilter}
      />
      <RecordList
        handle={list.handle}
        reading={list.reading}
        items={list.items}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        initialNumToRender={3}
        onRefresh={refresh}
        refreshing={isRefreshing}
        paging={paging}
        empty={
          count > 0 ? (
            <PagerFooter {...paging} />
          ) : (
            <Empty title="Nemáte žádné objednávky" icon={EmptyBasketIcon} action="home" />
          )
        }
        testID="testIDOrdersPageFlatList"
      />
    </PageContainer>
  )
}

const renderItem = ({ item }: { item: OrderRecord }) => <OrderCard order={item} />
const keyExtractor = ({ orderNumber }: OrderRecord) => orderNumber
