import { getRecords } from '@/api/getRecords'
import type { OrderEditParams, OrderRowRecord, OrderUpdateBody } from '@/api/records/order'
import { hasSameWords } from '@/core/texts'

/** Parts and services follow the product that they belong to, as long as the order has it. */
const isOwnProduct = ({ product, stockItemAssemblyId }: OrderRowRecord, rows: OrderRowRecord[]) =>
  stockItemAssemblyId === product.id || !rows.some((row) => row.product.id === stockItemAssemblyId)

/** The shop wants no counts of parts and services. */
export const withOwnCounts = (order: OrderEditParams): OrderEditParams => {
  const rows = getRecords(order.orderRows).filter(({ product }) => product)
  return { ...order, orderRows: rows.map((row) => (isOwnProduct(row, rows) ? row : { ...row, quantity: 0 })) }
}

/** The order as the customer has found it, and as it is to be. Its rows keep their places. */
export type EditedOrder = {
  opened: OrderEditParams
  updated: OrderEditParams
  /** What has gone out since: without an answer, the shop may hold any of it. */
  sent?: OrderEditParams[]
}

/** Lays the customer's changes over the order of now. Nothing when it has other products than he has seen. */
export const applyChanges = (
  { opened, updated, sent = [] }: EditedOrder,
  present: OrderEditParams,
): OrderEditParams | null => {
  const isChanged = (read: (order: OrderEditParams) => unknown) =>
    [opened, ...sent].some((former) => read(former) !== read(updated))
  const orderRows = present.orderRows.flatMap((row, place) => {
    const before = opened.orderRows[place]
    const wanted = updated.orderRows[place]
    if (!wanted || before?.product.id !== row.product.id) {
      return []
    }
    // What he takes out may be out already: the answer to it can have got lost.
    const isKnown = [before, wanted].some(({ quantity }) => quantity > 0 === row.quantity > 0)
    const { quantity } = isChanged((order) => order.orderRows[place]?.quantity) ? wanted : row
    return isKnown ? { ...row, quantity } : []
  })
  const hasSameProducts = [present, opened].every((order) => order.orderRows.length === orderRows.length)
  const { note } = isChanged((order) => order.note) ? updated : present
  return hasSameProducts ? { ...present, orderRows, note } : null
}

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

/** Whether the order is already as the shop has been asked to make it. */
export const isUpdated = (present: OrderEditParams, wanted: OrderUpdateBody) => {
  const { items, note = '' } = prepareUpdateOrderData(present)
  return hasSameWords([items, note], [wanted.items, wanted.note ?? ''])
}
