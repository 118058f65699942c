import type { CartRecord } from '@/api/records/cart'
import { getFingerprint } from '@/core/fingerprint'
import type { OrderAddress } from '@/data/orderAddresses'
import { roundToCrowns } from '@/shop/product/price'
import { getOrderOwner } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'
import { areChoicesRecent } from '../checkout/freshChoices'
import { getAppCartPrice } from '../checkout/useAppCartPrice'
import { getDeliveryTime } from '../delivery/delivery'
import { createOrderBody } from './createOrderBody'

/** The order that the basket and the present choices make. Throws an error that names what is missing. */
export const describeOrder = (basket: CartRecord, address: OrderAddress | null) => {
  const state = useStore.getState()
  const { selectedDelivery, payTypes, orderNote, auth, heureka, marketing } = state
  const { data: body, error } = createOrderBody({
    delivery: selectedDelivery,
    payType: payTypes.selectedPayType,
    address,
    note: orderNote.data,
    isLoggedIn: auth.isLoggedIn,
    hasHeurekaConsent: heureka.consent,
    hasMarketingConsent: marketing.consent,
  })
  if (error !== null) {
    throw new Error(error)
  }
  // Sorted, because the shop may list the goods in another order each time.
  const goods = basket.items?.flatMap(({ product, count }) => (count > 0 ? [`${product.id} ${count}`] : [])).sort()
  if (!goods?.length) {
    throw new Error('Košík je prázdný.')
  }
  const owner = getOrderOwner(state)
  const total = getAppCartPrice(basket, selectedDelivery, payTypes.selectedPayType)
  const points = basket.summaryPriceIncludingDiscount?.priceInPoints ?? 0
  const price = [total, points].map(roundToCrowns)
  // `content` tells whether the order has changed since the customer saw it, so it holds only what he sees. The list of
  // paid orders can change when he looks at other orders, and the shop can give a payment another code.
  const seen = { ...body, cardPaidOrders: [], paymentCode: payTypes.selectedPayType?.name }
  const content = getFingerprint([owner, seen, goods, price])

  return {
    owner,
    body,
    total,
    content,
    deliveryTime: getDeliveryTime(selectedDelivery),
    hasRecentChoices: areChoicesRecent(),
  }
}

export type ShownOrder = ReturnType<typeof describeOrder>
