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

/**
 * The four lists are read from different addresses, but with the same arguments. Only the filter tells `useRecordList`
 * that the list is another one.
 */
export const useOrdersData = (filter: OrdersFilter) =>
  useRecordList<OrderRecord, [boolean, OrdersFilter]>(
    getOrdersApiDefinitionFromStatus(filter),
    { pageSize: ORDER_API_PAGESIZE },
    useIsLoggedIn(),
    filter,
  )

type LoadedPage = { items: unknown[]; itemsTotal?: number }

/**
 * The shop counts all orders and the active ones in the customer's data, the others in their list. If that count is
 * missing or still 0, the orders on the page are counted.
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
