import { CACHED_API } from '@/api/CACHED_API'
import { defaultPageable } from '@/api/paging'
import type { OrderRecord } from '@/api/records/order'
import { reread } from '@/api/reread'
import { useApiInScreen } from '@/data/reading/useApi'
import { useGettingKey, useInfiniteApi } from '@/data/reading/useInfiniteApi'
import { useCheckVerifyingCardPaidOrder, usePaymentWait } from '@/state/order/orderNoteHooks'
import { useIsLoggedIn } from '@/state/session/authHooks'

/** After a change of an order. Nobody has to wait for what other pages show of it. */
export const rereadOrders = () => {
  const orders = reread(CACHED_API.ORDERS)
  void reread(CACHED_API.USER_ORDERS_CONTACTLESS)
  // Vouchers and insurances belong to orders.
  void reread(CACHED_API.USER_VOUCHERS)
  void reread(CACHED_API.INSURANCES)
  return orders
}

export const useOrderDetailData = (orderId: string) => useApiInScreen(CACHED_API.ORDER_DETAIL, orderId)

export const useUserOrdersContactlessPickup = () => {
  const isLoggedIn = useIsLoggedIn()
  const getKey = useGettingKey(defaultPageable, CACHED_API.USER_ORDERS_CONTACTLESS, isLoggedIn)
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
  const { orderNumber, paid, paymentUrl } = order
  // The next order tells the shop of it.
  useCheckVerifyingCardPaidOrder(orderNumber, paid)
  const isWaiting = usePaymentWait(isPaidByCard(order) ? orderNumber : undefined, paid || !!paymentUrl)
  if (paid) {
    return OrderPayCardState.PAID
  }
  return isWaiting ? OrderPayCardState.VERIFYING : OrderPayCardState.NOT_PAID
}
