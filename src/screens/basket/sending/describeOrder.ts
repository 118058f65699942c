import type { CartRecord } from '@/api/records/cart'
import { getFingerprint } from '@/core/fingerprint'
import type { OrderAddress } from '@/data/orderAddresses'
import { getOrderOwner } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'
import { getAppCartPrice } from '../checkout/useAppCartPrice'
import { createOrderBody } from './createOrderBody'

/** The order that the basket and the choices of this moment make. It fails by naming what is missing. */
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
  const goods = basket.items?.flatMap(({ product, count }) => (count > 0 ? [[product.id, count]] : []))
  if (!goods?.length) {
    throw new Error('Košík je prázdný.')
  }
  const owner = getOrderOwner(state)
  const total = getAppCartPrice(basket, selectedDelivery, payTypes.selectedPayType)
  const points = basket.summaryPriceIncludingDiscount?.priceInPoints ?? 0
  // As it is shown: prices worked out before the shop has sent them differ in far decimal places.
  const price = [total, points].map(Math.round)
  // Looking at other orders changes that list, and nothing that the customer sees here.
  const content = getFingerprint([owner, { ...body, cardPaidOrders: [] }, goods, price])

  return { owner, body, total, content }
}

export type ShownOrder = ReturnType<typeof describeOrder>
