import { CACHED_API } from '@/api/CACHED_API'
import { defaultPageable, type Pageable } from '@/api/paging'
import type { OrderRecord } from '@/api/records/order'
import { useApiInScreen } from '@/data/useApi'
import { useGettingKey, useInfiniteApi } from '@/data/useInfiniteApi'
import { useCheckVerifyingCardPaidOrder } from '@/state/order/orderNoteHooks'
import { useIsLoggedIn } from '@/state/session/authHooks'

export const ORDER_API_PAGESIZE = 15

const ORDER_LISTS = {
  open: CACHED_API.ORDERS_OPEN,
  closed: CACHED_API.ORDERS_CLOSED,
  cancelled: CACHED_API.ORDERS_CANCELLED,
}
export type OrderStatus = keyof typeof ORDER_LISTS

const FIRST_PAGE: Pageable = { page: 1, pageSize: ORDER_API_PAGESIZE }

/** One page of the customer's orders, of every state unless one is given. */
export const useOrdersData = (status?: OrderStatus, pageable = FIRST_PAGE) =>
  useApiInScreen(status ? ORDER_LISTS[status] : CACHED_API.ORDERS, useIsLoggedIn(), pageable)

export const useOrderDetailData = (orderId: string) => useApiInScreen(CACHED_API.ORDER_DETAIL, orderId)

export const useUserOrdersContactlessPickup = (pageable = defaultPageable) => {
  const isLoggedIn = useIsLoggedIn()
  const getKey = useGettingKey(pageable, CACHED_API.USER_ORDERS_CONTACTLESS, isLoggedIn)
  return useInfiniteApi(getKey, CACHED_API.USER_ORDERS_CONTACTLESS)
}

const PAYMENT_CODES_WITH_CARD = ['24', '18', '15']

export const isPaidByCard = ({ paymentTypeCode = '' }: Pick<OrderRecord, 'paymentTypeCode'>) =>
  PAYMENT_CODES_WITH_CARD.includes(paymentTypeCode)

export const OrderPayCardState = {
  PAID: 'zaplaceno',
  NOT_PAID: 'nezaplaceno',
  /** The customer has paid, but the bank has not told the shop yet. */
  VERIFYING: 'čekáme na připsání platby',
} as const

export const useOrderPayCardState = (
  order: Pick<OrderRecord, 'paid' | 'paymentUrl' | 'paymentTypeCode' | 'orderNumber'>,
) => {
  const isVerifying = useCheckVerifyingCardPaidOrder(order.orderNumber, order.paid)
  if (order.paid) {
    return OrderPayCardState.PAID
  }
  return isVerifying && isPaidByCard(order) && !order.paymentUrl
    ? OrderPayCardState.VERIFYING
    : OrderPayCardState.NOT_PAID
}
