import { CACHED_API } from '@/api/CACHED_API'
import { reread } from '@/api/reread'
import { logPurchaseEvent } from '@/core/analyticsEvents'
import { rereadOrders } from '@/shop/order/orderData'
import { useStore } from '@/state/store/useStore'

/**
 * Called once for each order that exists, in whichever way its customer learns of it. The record goes together with the
 * sale's event, so that no order is counted twice.
 */
export const concludeOrder = (orderNumber: string | undefined, price: number) => {
  const { sentOrder, orderNote } = useStore.getState()
  sentOrder.setRecord(null)
  // The note and the consents belong to this order. They must not go out with the next one.
  orderNote.forgetOrder()
  void logPurchaseEvent(orderNumber, price)
  // The new order, the spent points and the shop's message about it.
  void rereadOrders()
  void reread(CACHED_API.USER)
  void reread(CACHED_API.NOTIFICATIONS)
}
