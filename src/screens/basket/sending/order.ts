import { CACHED_API } from '@/api/CACHED_API'
import { proveCustomer } from '@/api/calls/exchange'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { getFailureKind, RequestFailure } from '@/api/RequestFailure'
import { reread } from '@/api/reread'
import { log } from '@/core/log'
import { POPUP, Popup } from '@/core/Popup'
import { sleep } from '@/core/presence'
import { Error as FailedResult, PromiseStatus } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import { isCartRecent } from '@/data/cart'
import type { OrderAddress } from '@/data/orderAddresses'
import { cartWriter, showEmptyCart, takeTurnForOrder } from '@/shop/cart/cartWriter'
import type { CartTurn } from '@/shop/cart/createCartWriter'
import { handleCreditCardPay } from '@/shop/order/handleCreditCardPay'
import type { ThankYouParams } from '@/shop/order/ThankYouParams'
import { getOrderOwner, isOrderOwner, isProvenByBasket, type OrderOwner } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'
import { areChoicesRecent, refreshChoices } from '../checkout/freshChoices'
import { getDeliveryTime } from '../delivery/delivery'
import { concludeOrder } from './concludeOrder'
import { createParams } from './createParams'
import { describeOrder, type ShownOrder } from './describeOrder'
import { type AnsweredOrder, awaitEarlierOrder, getOpenOrder, hasSentPrice } from './earlierOrder'
import { isFinishingOrder, startFinishing } from './finishing'
import { getRefusalCode, isCardPayment, sendOrder } from './sendOrder'

type Checkout = {
  address: OrderAddress | null
  openLink: (url: string) => Promise<unknown>
  openThanks: (params: ThankYouParams) => void
}

const { getState } = useStore

/** False once somebody else has signed in: he must hear nothing of this order and lose nothing of his own. */
const isStillHere = (owner: OrderOwner) => isOrderOwner(getState(), owner)

/** Carries out the order, from the press to the thank-you page. */
export const finishOrder = async (checkout: Checkout) => {
  if (isFinishingOrder()) {
    return
  }
  const owner = getOrderOwner(getState())
  const endFinishing = startFinishing(owner)
  try {
    await orderAndPay(checkout)
  } catch (failure) {
    void log.error('Sending order failed due to error', failure)
    const cause = await findCause(failure)
    if (isStillHere(owner)) {
      tellFailure(cause)
    }
  }
  endFinishing()
}

/**
 * When the shop may have ended the session, asks whether it has. If so, "the basket is empty" would be the wrong
 * reason: the shop has seen a new guest.
 */
const findCause = (failure: unknown) =>
  getState().auth.isDoubtful
    ? proveCustomer().then(
        () => failure,
        (doubt: unknown) => doubt,
      )
    : failure

const orderAndPay = async ({ address, openLink, openThanks }: Checkout) => {
  const basket = cartWriter.getShown()
  const shown = basket && describeOrder(basket, address)
  // `settle` is false when a change of the basket was lost. The customer has been told, and must see the basket without
  // it first.
  if (!shown || !(await cartWriter.settle())) {
    return
  }
  const order = (await joinEarlierOrder(shown)) ?? (await orderAnew(shown, address))
  if (order) {
    await payByCard(order, openLink)
  }
  if (order && isStillHere(order)) {
    thank(order, openThanks)
  }
}

/** If an earlier order has arrived after all, finishes that one as it was sent, in place of a new one. */
const joinEarlierOrder = async ({ content }: ShownOrder) => {
  const order = await awaitEarlierOrder()
  if (!order) {
    return undefined
  }
  if (order.content !== content) {
    Popup.show(
      order.isMixed && !hasSentPrice(order, order.answer.order)
        ? 'Vaši první objednávku jsme přijali i s pozdějšími změnami košíku.'
        : 'Vaši první objednávku jsme přijali tak, jak jste ji odeslali. Pozdější změny v ní nejsou.',
      'LONG',
    )
  }
  void reread(CACHED_API.CART)
  return accept({ ...order, total: order.answer.order.price ?? order.total })
}

/** How long an order waits for a new reading where a recent answer will do. */
const PATIENCE = 10 * TimeUtils.second

const inTime = <Answer>(reading: Promise<Answer>) =>
  Promise.race([
    reading,
    sleep(PATIENCE).then(() => {
      throw new Error(POPUP.networkError)
    }),
  ])

/**
 * Reads the basket anew. If the shop is too busy for that, a recent basket will do, because it may still take the
 * order. Without a connection it cannot.
 */
const readBasket = async ({ getRecord }: CartTurn, refreshing: ReturnType<typeof refreshChoices>) => {
  const isKnownRecent = isCartRecent()
  const reading = getRecord({ isNew: true })
  try {
    return await inTime(reading)
  } catch (failure) {
    const hasAnswered = failure instanceof RequestFailure && !!failure.response
    if (isKnownRecent && (hasAnswered || (await refreshing).areAllRead)) {
      return inTime(getRecord())
    }
    // On a slow connection the answer may still come.
    return reading
  }
}

/**
 * For choices that are not recent: stops the order if their fees could not be read again, or if the day of delivery is
 * no longer the one that the customer has seen.
 */
const checkOldChoices = ({ deliveryTime }: ShownOrder) => {
  if (!areChoicesRecent()) {
    throw new Error('Nepodařilo se ověřit ceny dopravy a platby.')
  }
  if (getDeliveryTime(getState().selectedDelivery) !== deliveryTime) {
    throw new Error('Termín dodání se mezitím změnil. Zkontrolujte ho prosím.')
  }
}

/** The shop makes an order of its whole basket, for the prices of this moment: both must be what the customer has seen. */
const orderAnew = (shown: ShownOrder, address: OrderAddress | null) =>
  takeTurnForOrder(async (turn) => {
    const refreshing = shown.hasRecentChoices
      ? inTime(refreshChoices()).catch(() => ({ isAnyLost: false, areAllRead: false }))
      : refreshChoices()
    const basket = await readBasket(turn, refreshing)
    const { isAnyLost } = await refreshing
    const earlier = getOpenOrder()
    if (isAnyLost || (earlier && isProvenByBasket(earlier))) {
      // The customer is told elsewhere: of a choice that was taken back, or that the earlier order exists.
      return undefined
    }
    if (!shown.hasRecentChoices) {
      checkOldChoices(shown)
    }
    const present = describeOrder(basket, address)
    if (present.content !== shown.content) {
      throw new Error('Obsah nebo cena objednávky se mezitím změnily. Zkontrolujte je prosím.')
    }
    const order = await sendOrder(present)
    if (!isStillHere(order)) {
      return undefined
    }
    showEmptyCart()
    return accept(order)
  })

/** If the application ends on the payment page, its next start goes on from the shop's answer. */
const accept = (order: AnsweredOrder) => {
  getState().sentOrder.setRecord(order)
  return order
}

/** The order exists, whatever becomes of its payment: it can be paid later. */
const payByCard = async (order: AnsweredOrder, openLink: Checkout['openLink']) => {
  if (isCardPayment(order) && !order.answer.order.paid) {
    const payment = await handleCreditCardPay(openLink, order.answer.externalPaymentUrl)
    if (payment.status === PromiseStatus.FAIL && isStillHere(order)) {
      Popup.show(payment.error)
    }
  }
}

/** Also called after a restart, if the application ended before the thank-you page opened. */
export const thank = ({ answer, total }: AnsweredOrder, openThanks: Checkout['openThanks']) => {
  concludeOrder(answer.order.orderNumber, total)
  openThanks({ ...createParams(answer), personNumber: getState().auth.personNumber })
}

const COMBINATION_REFUSED = 1026
const RESERVATION_EXPIRED = 1047

const tellFailure = (failure: unknown) => {
  const problem = getFailureKind(failure) === 'offline' ? POPUP.networkError : FailedResult.Invalid.error
  Popup.show(getRequestErrorMessage(failure, problem))

  const code = getRefusalCode(failure)
  if (code === COMBINATION_REFUSED) {
    void refreshChoices()
  }
  if (code === RESERVATION_EXPIRED) {
    getState().cart.loseReservation(cartWriter.getShown()?.blockedUntil)
  }
}
