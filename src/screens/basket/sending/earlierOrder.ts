import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { getFailureKind } from '@/api/RequestFailure'
import type { OrderRecord, SendOrderResponse } from '@/api/records/order'
import { Popup } from '@/core/Popup'
import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { readFromShop } from '@/data/reading/readFromShop'
import { readCart } from '@/shop/cart/cartWriter'
import { canStillArrive, isOrderOwner, isProvenByBasket, type SentOrder } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'

const PAUSE = 3 * TimeUtils.second
/**
 * How far an order's date may be from the time when we sent it: the shop can be busy, and we know its clock only
 * roughly.
 */
const LONGEST_GAP = 5 * TimeUtils.minute

export type AnsweredOrder = SentOrder & { answer: SendOrderResponse }

/** A difference below two crowns does not count: the shop may round each line, the checkout rounds only the sum. */
export const hasSentPrice = ({ total }: SentOrder, { price = 0 }: Pick<OrderRecord, 'price'>) =>
  Math.abs(price - total) < 2

/** The basket became empty although the customer did not empty it. So an order took the goods, whatever it cost. */
const hasTakenBasket = ({ session, emptyAt }: SentOrder) => session !== undefined && emptyAt !== undefined

/** Puts the lost answer together from the customer's list of orders. Throws when the shop gives no list. */
export const findInOrders = async (sent: SentOrder): Promise<SendOrderResponse | undefined> => {
  const { items } = await readFromShop(CACHED_API.ORDERS, { page: 1, pageSize: 15 }, true)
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

/** This customer's earlier order, as long as he has not been thanked for it. It may never have reached the shop. */
export const getOpenOrder = () => {
  const state = useStore.getState()
  const { record } = state.sentOrder
  return record && isOrderOwner(state, record) ? record : undefined
}

/** Without a connection, the next order is stopped. A list that the shop fails to give does not stop it. */
const tryFinding = (order: SentOrder) =>
  findInOrders(order).catch((failure) => {
    if (getFailureKind(failure) === 'offline') {
      throw failure
    }
    return undefined
  })

/**
 * Waits as long as an earlier order can still arrive: another one could order the same goods twice. Gives the earlier
 * order once the shop lists it. Gives nothing if it never arrived, or if a guest's empty basket is the only sign of it.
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
