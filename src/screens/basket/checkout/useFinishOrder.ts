import { useNavigation } from '@react-navigation/native'
import { CACHED_API } from '@/api/CACHED_API'
import type { SendOrderResponse } from '@/api/records/order'
import { reread } from '@/api/reread'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import { logPurchaseEvent } from '@/core/analyticsEvents'
import { Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useAddressState } from '@/data/AddressProvider'
import type { OrderAddress } from '@/data/orderAddresses'
import { useAppCartPrice } from '@/shop/cart/useAppCartPrice'
import { useCartWriter } from '@/shop/cart/useCartWriter'
import { useLocalCart } from '@/shop/cart/useLocalCart'
import { handleCreditCardPay } from '@/shop/order/handleCreditCardPay'
import { useSelectedPayType } from '@/state/delivery/payTypeHooks'
import { PAY } from '@/state/delivery/shipping'
import { useStore } from '@/state/store/useStore'
import { createOrderBody } from './createOrderBody'
import { createParams } from './createParams'
import { describeOrder, sendOrder } from './sendOrder'

const CARD_PAYMENTS: string[] = [PAY.creditCard.id, PAY.payU.id]

/** The choices as they are when the order goes out: the shop can have taken one back since the press. */
const createBody = (address: OrderAddress | null) => {
  const { selectedDelivery, payTypes, orderNote, auth, heureka, marketing } = useStore.getState()
  return createOrderBody({
    delivery: selectedDelivery,
    payType: payTypes.selectedPayType,
    address,
    note: orderNote.data,
    isLoggedIn: auth.isLoggedIn,
    hasHeurekaConsent: heureka.consent,
    hasMarketingConsent: marketing.consent,
  })
}

/** Hands the customer over to the payment page. False while there is no order that could be paid later. */
const payByCard = async (openLink: (url: string) => Promise<unknown>, answer: SendOrderResponse) => {
  const payment = await handleCreditCardPay(openLink, answer.externalPaymentUrl)
  if (payment.status === PromiseStatus.FAIL) {
    Popup.show(payment.error)
    return !!answer.order.orderNumber
  }
  return true
}

/** The spent points, the new order and the shop's message about it. */
const rereadCustomer = () => {
  void reread(CACHED_API.USER)
  void reread(CACHED_API.ORDERS)
  void reread(CACHED_API.NOTIFICATIONS)
}

export const useFinishOrder = () => {
  const navigation = useNavigation()
  const { cartRead, settle } = useLocalCart()
  const writer = useCartWriter()
  const total = useAppCartPrice()
  const { activeOrderAddress } = useAddressState()
  const payType = useSelectedPayType()
  const { openLink } = useInAppBrowser()

  const { run: finishOrder, isRunning: isFinishingOrder } = useSingleRun(async () => {
    const shownOrder = cartRead.data && describeOrder(cartRead.data)
    // The customer has been told about a change that got lost, and must see the basket without it first.
    if (!shownOrder || !(await settle())) {
      return
    }
    const { data: answer, error } = await sendOrder(writer, () => createBody(activeOrderAddress), shownOrder)
    if (error !== null) {
      Popup.show(error)
      return
    }
    if (CARD_PAYMENTS.includes(payType?.id ?? '') && !(await payByCard(openLink, answer))) {
      return
    }
    void logPurchaseEvent(answer.order.orderNumber || 'order-no-orderNumber', total)
    navigation.navigate('RootThankYou', createParams(answer))
    rereadCustomer()
  })

  return { finishOrder, isFinishingOrder }
}
