import type { OrderEditParams, OrderRowRecord, OrderUpdateBody } from '@/api/records/order'

/** Parts and services follow the product that they belong to, as long as the order has it. */
const isOwnProduct = ({ product, stockItemAssemblyId }: OrderRowRecord, rows: OrderRowRecord[]) =>
  stockItemAssemblyId === product.id || !rows.some((row) => row.product.id === stockItemAssemblyId)

/** The shop wants no counts of parts and services. */
export const withOwnCounts = (order: OrderEditParams): OrderEditParams => ({
  ...order,
  orderRows: order.orderRows.map((row) => (isOwnProduct(row, order.orderRows) ? row : { ...row, quantity: 0 })),
})

/** Rows keep their places while they are edited. */
export const prepareUpdateOrderData = ({ id: orderId, orderRows, note }: OrderEditParams): OrderUpdateBody => ({
  orderId,
  items: orderRows.map((row) => {
    const { id } = row.product
    // The shop finds rows by their product: a part that is also ordered by itself must not take it out of the order.
    const counted = isOwnProduct(row, orderRows)
      ? row
      : orderRows.find((other) => other.product.id === id && isOwnProduct(other, orderRows))
    return { id, count: counted?.quantity ?? 0 }
  }),
  note: note?.trim(),
})
