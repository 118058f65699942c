import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { SendOrderResponse } from '@/api/records/order'
import { Popup } from '@/core/Popup'
import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { readNow } from '@/data/reading/readNow'
import { readCart } from '@/shop/cart/cartWriter'
import { getOrderSession, isOrderOwner, type SentOrder } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'

/** So long after its sending, a shop under load can still place an order. */
export const ORDER_LIMIT = 2 * TimeUtils.minute
const PAUSE = 3 * TimeUtils.second
/** Between the sending by the phone's clock and the order by the shop's. */
const LONGEST_GAP = 5 * TimeUtils.minute

export type AnsweredOrder = SentOrder & { answer: SendOrderResponse }

/** The answer that got lost, put together from the customer's list of orders. A guest has none. */
export const findInOrders = async ({ sentAt, total, formerId }: SentOrder): Promise<SendOrderResponse | undefined> => {
  const { isLoggedIn } = useStore.getState().auth
  const list = await readNow(CACHED_API.ORDERS, { page: 1, pageSize: 15 }, isLoggedIn)
  const order = getRecords(list?.items).find(
    ({ orderId, orderDate, price = 0 }) =>
      orderId !== formerId &&
      Math.abs(Number(orderDate) - sentAt) < LONGEST_GAP &&
      Math.round(price) === Math.round(total),
  )
  return order && { order, externalPaymentUrl: order.paymentUrl ?? null }
}

/** The earlier order of this customer about which nobody knows yet. */
export const getOpenOrder = () => {
  const state = useStore.getState()
  const { record } = state.sentOrder
  return record && isOrderOwner(state, record) ? record : undefined
}

/**
 * As long as an earlier order can still arrive, another one would be a second. Gives the earlier one once the shop lists it,
 * and nothing when it never came. An empty basket proves it as well, but tells no more.
 */
export const awaitEarlierOrder = async (): Promise<AnsweredOrder | undefined> => {
  const end = Math.min(getOpenOrder()?.sentAt ?? 0, Date.now()) + ORDER_LIMIT
  for (let looks = 0; getOpenOrder(); looks += 1) {
    await readCart()
    const order = getOpenOrder()
    if (!order) break
    const canBasketTell = order.session === getOrderSession(useStore.getState())
    const answer = order.isPlaced || !canBasketTell ? await findInOrders(order) : undefined
    if (answer) return { ...order, answer }
    if (order.isPlaced || Date.now() >= end) break
    if (looks === 0) {
      Popup.show('Ověřujeme, zda jsme přijali vaši předchozí objednávku.', 'LONG')
    }
    await sleep(PAUSE)
  }
  return undefined
}
