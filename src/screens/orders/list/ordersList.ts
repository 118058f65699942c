import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { OrderRecord } from '@/api/records/order'
import type { UserData } from '@/api/records/user'
import { useRecordList } from '@/components/lists/useRecordList'
import { getCountWord } from '@/core/texts'
import { useIsLoggedIn } from '@/state/session/authHooks'

const ORDER_API_PAGESIZE = 15

export type OrdersFilter = 'ALL' | 'CANCELLED' | 'ACTIVE' | 'FINISHED'

const getOrdersApiDefinitionFromStatus = (filter: OrdersFilter) =>
  ({
    ALL: CACHED_API.ORDERS,
    CANCELLED: CACHED_API.ORDERS_CANCELLED,
    ACTIVE: CACHED_API.ORDERS_OPEN,
    FINISHED: CACHED_API.ORDERS_CLOSED,
  })[filter]

export const ORDERS_FILTERS: { id: OrdersFilter; title: string }[] = [
  { id: 'ALL', title: 'Všechny' },
  { id: 'CANCELLED', title: 'Zrušené' },
  { id: 'ACTIVE', title: 'Aktivní' },
  { id: 'FINISHED', title: 'Vyřízené' },
]

/** The filter tells the lists apart, whose questions would be the same. */
export const useOrdersData = (filter: OrdersFilter) =>
  useRecordList<OrderRecord, [boolean, OrdersFilter]>(
    getOrdersApiDefinitionFromStatus(filter),
    { pageSize: ORDER_API_PAGESIZE },
    useIsLoggedIn(),
    filter,
  )

type LoadedPage = { items: unknown[]; itemsTotal?: number }

/**
 * The shop counts all and the active orders with the customer's data, the others with their list. A count that is late
 * must not deny the orders that are there.
 */
export const getOrdersCount = (filter: OrdersFilter, user: Partial<UserData> | undefined, page: LoadedPage) => {
  const counts = getRecords(user?.menuItems).find(({ type }) => type === 'ORDERS')
  const count = {
    ALL: counts?.allCount,
    ACTIVE: counts?.activeCount,
    FINISHED: page.itemsTotal,
    CANCELLED: page.itemsTotal,
  }
  return count[filter] || page.items.length
}

export const ordersCountHandler = (count: number) =>
  count === 0 ? 'Žádné objednávky' : `${count} ${getCountWord(count, 'objednávka', 'objednávky', 'objednávek')}`
