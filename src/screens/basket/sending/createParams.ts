import { getRecords } from '@/api/getRecords'
import type { OrderRecord, OrderRowRecord, SendOrderResponse } from '@/api/records/order'
import { TimeUtils } from '@/core/TimeUtils'
import { getPriceInfoFromOrderRow } from '@/shop/order/moneyInfo'
import { isPaidByCard } from '@/shop/order/orderData'
import type { ThankYouParams } from '@/shop/order/ThankYouParams'
import { getPriceAdvanced } from '@/shop/product/price'
import { ShippingVariant } from '@/state/delivery/shipping'

const PERSONAL_PICKUP = '0'

const writeTotal = (rows: OrderRowRecord[]) =>
  getPriceAdvanced({ price: rows.reduce((total, { totalPriceWithVat }) => total + (totalPriceWithVat ?? 0), 0) })

const toCartItem = (row: OrderRowRecord, currencySymbol: string) => {
  const { actionPrice: _, ...goods } = row.product
  return {
    product: { ...goods, normalPrice: row.unitPriceWithVat ?? 0 },
    count: row.quantity,
    stockItemAssemblyId: row.stockItemAssemblyId,
    moneyInfo: getPriceInfoFromOrderRow(row, currencySymbol),
  }
}

const getAddress = ({ firstName, lastName, street, city, zipCode, telephone, email }: OrderRecord) => ({
  name: [firstName, lastName].filter(Boolean).join(' '),
  street,
  city,
  zipCode,
  telephone,
  email: email ?? undefined,
})

/** What the thank-you page shows of an order that the shop has just accepted. */
export const createParams = ({ order, nextSteps }: SendOrderResponse): ThankYouParams => {
  const rows = getRecords(order.orderRows)
  const goods = rows.filter(({ product, transport }) => product && !transport)

  return {
    address: getAddress(order),
    payment: { name: order.payName, isByCard: isPaidByCard(order) },
    shipping: {
      name: order.transportName,
      variant: order.transportTypeCode === PERSONAL_PICKUP ? ShippingVariant.PERSONAL : ShippingVariant.NOT_PERSONAL,
      street: order.street,
    },
    deliveryData: { name: TimeUtils.getLocalDate(order.expectedDate) || undefined },
    order: { id: order.orderId, number: order.orderNumber },
    shopDto: order.shopDto ?? undefined,
    nextSteps,
    price: {
      products: writeTotal(goods.filter(({ product }) => product.sellingState !== 'NOT_VISIBLE')),
      transport: writeTotal(rows.filter(({ transport }) => transport)),
      final: getPriceAdvanced({ price: order.price, withDefinedPriceOnly: true }),
    },
    cart: goods.map((row) => toCartItem(row, order.currencySymbol)),
    isPaid: order.paid,
    currencySymbol: order.currencySymbol,
  }
}
