import { useEffect } from 'react'
import type { CartRecord } from '@/api/records/cart'
import type { PayType } from '@/api/records/delivery'
import { log } from '@/core/log'
import { useCart } from '@/shop/cart/useCart'
import { getCartPriceOnlyDiscount, getCartPriceOnlyProducts } from '@/shop/product/price'
import type { SelectedDelivery } from '@/state/delivery/createDeliveriesSlice'
import { useSelectedDelivery } from '@/state/delivery/deliveryHooks'
import { useSelectedPayType } from '@/state/delivery/payTypeHooks'
import { getDeliveryPrice } from '../delivery/delivery'

/** What the order will cost, in crowns. */
export const getAppCartPrice = (
  cart: CartRecord | undefined,
  delivery: SelectedDelivery | null,
  payType: PayType | null,
) => {
  if (!cart?.items?.length) {
    return 0
  }
  // A voucher for more than the goods cost pays for the delivery too.
  const goods = getCartPriceOnlyProducts(cart, true) - getCartPriceOnlyDiscount(cart)
  return goods + (getDeliveryPrice(delivery) ?? 0) + (payType?.price ?? 0)
}

export const useAppCartPrice = () => {
  const price = getAppCartPrice(useCart().data, useSelectedDelivery(), useSelectedPayType())

  useEffect(() => {
    if (price < 0) {
      void log.error('Price smaller than zero')
    }
  }, [price])

  return price
}
