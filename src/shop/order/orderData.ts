import { CACHED_API } from '@/api/CACHED_API'
import { defaultPageable } from '@/api/paging'
import type { OrderRecord } from '@/api/records/order'
import { reread } from '@/api/reread'
import { useApiInScreen } from '@/data/reading/useApi'
import { useGettingKey, useInfiniteApi } from '@/data/reading/useInfiniteApi'
import { useCheckVerifyingCardPaidOrder, usePaymentWait } from '@/state/order/orderNoteHooks'
import { useIsLoggedIn } from '@/state/session/authHooks'

/** Reads again what shows a changed order. The caller waits for the orders only, not for the other pages. */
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

/**
 * The record of a cancelled order can still hold its pickup code and its payment link, as if it waited for the
 * customer. Every order goes through this before it is shown.
 */
export const clearCancelledOrder = (order: OrderRecord): OrderRecord =>
  order.canceled
    ? {
        ...order,
        orderType: 2,
        parcelTracking: order.parcelTracking?.icon === 'CANCELLED' ? order.parcelTracking : null,
        contactlessPickup: null,
        pin: null,
        paymentUrl: null,
      }
    : order

const PAYMENT_CODES_WITH_CARD = ['24', '18', '15']
/** Cash on delivery and payment at the pickup. */
const PAYMENT_CODES_AT_HANDOVER = ['1', '2']
const HANDOVER_WORDS = /dobírk|při (převzetí|vyzvednutí)/i

export const isPaidByCard = ({ paymentTypeCode = '' }: Pick<OrderRecord, 'paymentTypeCode'>) =>
  PAYMENT_CODES_WITH_CARD.includes(paymentTypeCode)

/** Whether the order goes on only when its money has come. A record without a payment code is judged by its words. */
export const isPaymentAwaited = ({ paid, price, paymentTypeCode, payName }: OrderRecord) => {
  const isPaidAtHandover = paymentTypeCode
    ? PAYMENT_CODES_AT_HANDOVER.includes(paymentTypeCode)
    : HANDOVER_WORDS.test(payName)
  return paid === false && price !== 0 && !isPaidAtHandover
}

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
  // Keeps the list of unpaid orders that the next order sends to the shop.
  useCheckVerifyingCardPaidOrder(orderNumber, paid)
  const isWaiting = usePaymentWait(isPaidByCard(order) ? orderNumber : undefined, paid || !!paymentUrl)
  if (paid) {
    return OrderPayCardState.PAID
  }
  return isWaiting ? OrderPayCardState.VERIFYING : OrderPayCardState.NOT_PAID
}
