import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { getFailureKind } from '@/api/RequestFailure'
import type { OrderRecord, SendOrderResponse } from '@/api/records/order'
import { Popup } from '@/core/Popup'
import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { readNow } from '@/data/reading/readNow'
import { readCart } from '@/shop/cart/cartWriter'
import { canStillArrive, isOrderOwner, isProvenByBasket, type SentOrder } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'

const PAUSE = 3 * TimeUtils.second
/** Between the sending and the order: a shop under load takes its time, and what that is, the phone knows but roughly. */
const LONGEST_GAP = 5 * TimeUtils.minute

export type AnsweredOrder = SentOrder & { answer: SendOrderResponse }

/** To a crown: the shop can round each line, where the checkout rounds their sum. */
export const hasSentPrice = ({ total }: SentOrder, { price = 0 }: Pick<OrderRecord, 'price'>) =>
  Math.abs(price - total) < 2

/** The basket has become empty without the customer: whatever the shop has charged, an order has taken the goods. */
const hasTakenBasket = ({ session, emptyAt }: SentOrder) => session !== undefined && emptyAt !== undefined

/** The answer that got lost, put together from the customer's list of orders. It fails when the shop gives no list. */
export const findInOrders = async (sent: SentOrder): Promise<SendOrderResponse | undefined> => {
  const { items } = await readNow(CACHED_API.ORDERS, { page: 1, pageSize: 15 }, true)
  const orders = getRecords(items)
  const former = orders.find(({ orderId }) => orderId === sent.formerId)
  const order = orders.find(
    (listed) =>
      !listed.canceled &&
      listed !== former &&
      Number(listed.orderDate) >= Number(former?.orderDate ?? 0) &&
      Math.abs(Number(listed.orderDate) - sent.sentAt) < LONGEST_GAP &&
      (sent.isMixed || hasTakenBasket(sent) || hasSentPrice(sent, listed)),
  )
  if (!order) {
    return undefined
  }
  useStore.getState().sentOrder.noteOrder(order.orderId)
  return { order, externalPaymentUrl: order.paymentUrl ?? null }
}

/** The earlier order of this customer about which nobody knows yet. */
export const getOpenOrder = () => {
  const state = useStore.getState()
  const { record } = state.sentOrder
  return record && isOrderOwner(state, record) ? record : undefined
}

/** Without a connection nobody goes on; a list that the shop itself fails to give holds nobody up. */
const tryFinding = (order: SentOrder) =>
  findInOrders(order).catch((failure) => {
    if (getFailureKind(failure) === 'offline') {
      throw failure
    }
    return undefined
  })

/**
 * As long as an earlier order can still arrive, another one would be a second. Gives the earlier one once the shop lists it,
 * and nothing when it never came, or when only a guest's empty basket tells of it.
 */
export const awaitEarlierOrder = async (): Promise<AnsweredOrder | undefined> => {
  for (let order = getOpenOrder(), looks = 0; order && !isProvenByBasket(order); order = getOpenOrder(), looks += 1) {
    const answer = order.customer === null ? void (await readCart()) : await tryFinding(order)
    if (answer) return { ...order, answer }
    if (!canStillArrive(order)) break
    if (looks === 0) {
      Popup.show('Ověřujeme, zda jsme přijali vaši předchozí objednávku.', 'LONG')
    }
    await sleep(PAUSE)
  }
  return undefined
}
