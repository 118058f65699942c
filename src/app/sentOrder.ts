import { useEffect } from 'react'
import { log } from '@/core/log'
import { navigationRef } from '@/navigation/openNestedRoute'
import { alert } from '@/platform/dialogs/alert'
import { isFinishingOrder, useIsFinishingOrder } from '@/screens/basket/checkout/finishing'
import { getOrderSession, isOrderOwner, type SentOrder } from '@/state/order/createSentOrderSlice'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { useStore } from '@/state/store/useStore'

const TITLE = 'Vaši objednávku máme'
const MESSAGE = 'Spojení se přerušilo, ale objednávka k nám dorazila v pořádku. Neposílejte ji prosím znovu.'

const { getState } = useStore

const tellThatItExists = () => {
  const { sentOrder, orderNote, auth } = getState()
  sentOrder.setRecord(null)
  orderNote.forgetOrder()
  const showOrders = { text: 'Zobrazit objednávky', onPress: () => navigationRef.navigate('Orders') }
  alert(TITLE, MESSAGE, [{ text: 'Zavřít', style: 'cancel' }, ...(auth.isLoggedIn ? [showOrders] : [])])
}

const isOfThisShop = ({ shopUrl }: SentOrder) => shopUrl === getState().environment.url

/** A guest may have signed in since: his own basket told of the order right before. */
const isForThisCustomer = (order: SentOrder) =>
  isOrderOwner(getState(), order) || (order.customer === null && isOfThisShop(order))

/** Of another session the basket tells nothing, but the customer's list of orders does. */
const lookIntoOrders = async (order: SentOrder) => {
  if (!order.answer && isOfThisShop(order) && order.session !== getOrderSession(getState())) {
    const { findInOrders } = await import('@/screens/basket/checkout/earlierOrder')
    const isFound = await findInOrders(order)
    // Who has pressed the button again meanwhile is led on with that order.
    if (isFound && !isFinishingOrder() && getState().sentOrder.record?.sentAt === order.sentAt) {
      tellThatItExists()
    }
  }
}

/**
 * The answer to an order can be lost: no signal, a server that falls silent, the application ended meanwhile. Its customer
 * must hear that it exists before he orders again.
 */
export const useSentOrder = () => {
  const record = useStore(({ sentOrder }) => sentOrder.record)
  const isFinishing = useIsFinishingOrder()
  const isLoggedIn = useIsLoggedIn()
  const isPlaced = !!record?.isPlaced && !record.answer && !isFinishing

  useEffect(() => {
    const { record: order } = getState().sentOrder
    if (isPlaced && order && isForThisCustomer(order)) {
      tellThatItExists()
    }
  }, [isPlaced])

  useEffect(() => {
    const { record: order } = getState().sentOrder
    if (isLoggedIn && order) {
      lookIntoOrders(order).catch((failure) => log.error('Could not look for an order without an answer', failure))
    }
  }, [isLoggedIn])
}

/** Ended before its thank-you page stood, the application begins with it. */
export const resumeThanks = async () => {
  const { record } = getState().sentOrder
  if (record?.answer && isOrderOwner(getState(), record)) {
    const { thank } = await import('@/screens/basket/checkout/order')
    thank({ ...record, answer: record.answer }, (params) => navigationRef.navigate('RootThankYou', params))
  }
}
