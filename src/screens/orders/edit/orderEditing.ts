import type { OrderEditParams, OrderRowRecord, OrderUpdateBody } from '@/api/records/order'

/** Parts and services follow the product that they belong to, as long as the order has it. */
const isOwnProduct = ({ product, stockItemAssemblyId }: OrderRowRecord, rows: OrderRowRecord[]) =>
  stockItemAssemblyId === product.id || !rows.some((row) => row.product.id === stockItemAssemblyId)

/** What a customer can change is a count for each row, by its place; the shop wants none for parts and services. */
export const getFirstCounts = (rows: OrderRowRecord[]) =>
  rows.map((row) => (isOwnProduct(row, rows) ? row.quantity : 0))

export const isEditable = ({ product, transport }: OrderRowRecord) =>
  !transport && product.sellingState !== 'NOT_VISIBLE'

export const prepareUpdateOrderData = (
  { id, orderRows }: OrderEditParams,
  counts: number[],
  note?: string | null,
): OrderUpdateBody => ({
  orderId: id,
  items: orderRows.map((row, place) => {
    // The shop finds rows by their product: a part that is also ordered by itself must not take it out of the order.
    const source = isOwnProduct(row, orderRows)
      ? place
      : orderRows.findIndex((other) => other.product.id === row.product.id && isOwnProduct(other, orderRows))
    return { id: row.product.id, count: counts[source] ?? 0 }
  }),
  note: note?.trim(),
})
