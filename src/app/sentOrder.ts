import { useEffect } from 'react'
import type { OrderRecord } from '@/api/records/order'
import { log } from '@/core/log'
import { noop } from '@/core/presence'
import { getShopTime } from '@/core/shopTime'
import { TimeUtils } from '@/core/TimeUtils'
import { navigationRef } from '@/navigation/openNestedRoute'
import { alert } from '@/platform/dialogs/alert'
import { concludeOrder } from '@/screens/basket/sending/concludeOrder'
import { isFinishingOrder, useIsFinishingOrder } from '@/screens/basket/sending/finishing'
import type { ThankYouParams } from '@/shop/order/ThankYouParams'
import { canStillArrive, isOrderOwner, isProvenByBasket, type SentOrder } from '@/state/order/createSentOrderSlice'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useStore } from '@/state/store/useStore'

const TITLE = 'Vaši objednávku máme'
const MESSAGE = 'Spojení se přerušilo, ale objednávka k nám dorazila v pořádku. Neposílejte ji prosím znovu.'

const { getState } = useStore

/** A customer who comes back days later has the shop's e-mail or his goods, and would take the message for another order. */
const isNews = ({ sentAt }: SentOrder) => getShopTime() - sentAt < 24 * TimeUtils.hour

const tellThatItExists = () => {
  const showOrders = { text: 'Zobrazit objednávky', onPress: () => navigationRef.navigate('Orders') }
  alert(TITLE, MESSAGE, [{ text: 'Zavřít', style: 'cancel' }, ...(getState().auth.isLoggedIn ? [showOrders] : [])])
}

/**
 * The order as the shop has it: null when it has not arrived, undefined while nobody can tell. Of a guest's order we know
 * only that it exists. A guest who has signed in since then hears of it, too.
 */
const findOrder = async (order: SentOrder): Promise<Partial<OrderRecord> | null | undefined> => {
  if (isProvenByBasket(order)) {
    return order.shopUrl === getState().environment.url ? {} : undefined
  }
  if (order.customer === null || !isOrderOwner(getState(), order)) {
    return undefined
  }
  const { findInOrders } = await import('@/screens/basket/sending/earlierOrder')
  const found = await findInOrders(order)
  return isOrderOwner(getState(), order) ? (found?.order ?? null) : undefined
}

const lookForOrder = async () => {
  const { record: order, setRecord } = getState().sentOrder
  if (!order || order.answer) {
    return
  }
  const isLastLook = !canStillArrive(order)
  const found = await findOrder(order)
  // If the customer has ordered again meanwhile, that press tells him about this order.
  if (isFinishingOrder() || getState().sentOrder.record?.sentAt !== order.sentAt) {
    return
  }
  if (found) {
    concludeOrder(found.orderNumber, found.price ?? order.total)
    if (isNews(order)) tellThatItExists()
  } else if (found === null && isLastLook && !canStillArrive(order)) {
    // `canStillArrive` is asked twice: a phone with a wrong clock knows the time only from the shop's answer.
    setRecord(null)
  }
}

/**
 * The answer to an order can be lost: no signal, a server that falls silent, the application ended meanwhile. Its customer
 * must hear that it exists before he orders again. While his basket is empty, each reading of it makes us look again.
 */
export const useSentOrder = () => {
  const emptyAt = useStore(({ sentOrder }) => sentOrder.record?.emptyAt)
  const isFinishing = useIsFinishingOrder()
  const isLoggedIn = useIsLoggedIn()

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them is a reason to look
  useEffect(() => {
    if (!isFinishing) {
      lookForOrder().catch((failure) => log.error('Could not look for an order without an answer', failure))
    }
  }, [emptyAt, isFinishing, isLoggedIn])
}

/** If the application was ended before the thank-you page was shown, it starts with that page. */
export const resumeThanks = async () => {
  const { record } = getState().sentOrder
  if (record?.answer && isOrderOwner(getState(), record)) {
    const { thank } = await import('@/screens/basket/sending/order')
    const show = (params: ThankYouParams) => navigationRef.navigate('RootThankYou', params)
    thank({ ...record, answer: record.answer }, isNews(record) ? show : noop)
  }
}
