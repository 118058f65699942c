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

/** The shop may list the rows in another order at each read, and several can hold the same product. */
const nameRows = (rows: OrderRowRecord[]) => {
  const names = rows.map(({ product, stockItemAssemblyId }) => `${product.id} ${stockItemAssemblyId}`)
  return new Map(
    rows.map((row, place) => [
      `${names[place]} ${names.slice(0, place).filter((name) => name === names[place]).length}`,
      row,
    ]),
  )
}

/** Lays the customer's changes over the order of now. What has been taken out of it meanwhile stays out. */
export const applyChanges = (
  { opened, updated, sent = [] }: EditedOrder,
  present: OrderEditParams,
): OrderEditParams => {
  const isChanged = (read: (order: OrderEditParams) => unknown) =>
    [opened, ...sent].some((former) => read(former) !== read(updated))
  const orderRows = [...nameRows(present.orderRows)].map(([name, row]) => {
    const getCount = (order: OrderEditParams) => nameRows(order.orderRows).get(name)?.quantity
    const quantity = row.quantity > 0 && isChanged(getCount) ? getCount(updated) : undefined
    return { ...row, quantity: quantity ?? row.quantity }
  })
  const { note } = isChanged((order) => order.note) ? updated : present
  return { ...present, orderRows, note }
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

/** Whether the order is already as the shop is asked to make it, in whatever order its rows come. */
export const isUpdated = (present: OrderEditParams, wanted: OrderUpdateBody) => {
  const [held, asked] = [prepareUpdateOrderData(present), wanted].map(({ items, note = '' }) => [
    items.flatMap(({ id, count }) => (count > 0 ? `${id} ${count}` : [])).sort(),
    note,
  ])
  return hasSameWords(held, asked)
}
