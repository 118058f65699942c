import { getRecords } from '@/api/getRecords'
import type { OrderEditParams, OrderRowRecord, OrderUpdateBody } from '@/api/records/order'
import { hasSameWords } from '@/core/texts'

/** False for a part or service of a product that is in the order: its count follows that product. */
const isOwnProduct = ({ product, stockItemAssemblyId }: OrderRowRecord, rows: OrderRowRecord[]) =>
  stockItemAssemblyId === product.id || !rows.some((row) => row.product.id === stockItemAssemblyId)

/** The shop takes no counts for parts and services, so theirs are set to 0. */
export const withOwnCounts = (order: OrderEditParams): OrderEditParams => {
  const rows = getRecords(order.orderRows).filter(({ product }) => product)
  return { ...order, orderRows: rows.map((row) => (isOwnProduct(row, rows) ? row : { ...row, quantity: 0 })) }
}

/** The order as the customer has found it, and as it is to be. Its rows keep their places. */
export type EditedOrder = {
  opened: OrderEditParams
  updated: OrderEditParams
  /** What was sent since. If an answer got lost, the shop may have stored any of these. */
  sent?: OrderEditParams[]
}

/**
 * Gives each row a name to find it by: the shop may list the rows in another order at each read, and two can hold the
 * same product.
 */
const nameRows = (rows: OrderRowRecord[]) => {
  const names = rows.map(({ product, stockItemAssemblyId }) => `${product.id} ${stockItemAssemblyId}`)
  return new Map(
    rows.map((row, place) => [
      `${names[place]} ${names.slice(0, place).filter((name) => name === names[place]).length}`,
      row,
    ]),
  )
}

/**
 * Applies the customer's changes to the present order. A product that was removed elsewhere meanwhile stays removed.
 */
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
    // The shop finds rows by their product. For a part that is also ordered by itself, that count is sent: a 0 would
    // remove it from the order.
    const counted = isOwnProduct(row, orderRows)
      ? row
      : orderRows.find((other) => other.product.id === id && isOwnProduct(other, orderRows))
    return { id, count: counted?.quantity ?? 0 }
  }),
  note: note?.trim(),
})

/** Whether the order already has the wanted counts and note, in whatever sequence its rows come. */
export const isUpdated = (present: OrderEditParams, wanted: OrderUpdateBody) => {
  const [held, asked] = [prepareUpdateOrderData(present), wanted].map(({ items, note = '' }) => [
    items.flatMap(({ id, count }) => (count > 0 ? `${id} ${count}` : [])).sort(),
    note,
  ])
  return hasSameWords(held, asked)
}
