import type { CartItem } from '@/api/records/cart'
import type { OrderRecord, OrderRowRecord, OrderUpdateBody } from '@/api/records/order'
import { createCartProduct, createPrices } from './cart.ts'

type RowParts = Pick<CartItem, 'product' | 'count' | 'prices'> & { assemblyId: string; transport?: boolean }

export const createRow = ({ product, count, prices, assemblyId, transport = false }: RowParts): OrderRowRecord => ({
  product,
  quantity: count,
  blocked: transport ? 0 : count,
  stockItemAssemblyId: assemblyId,
  unitPriceWithVat: prices.unitPrice.priceInMoneyInclVat,
  totalPriceWithVat: prices.totalPrice.priceInMoneyInclVat,
  unitPriceInPoints: prices.unitPrice.priceInPoints,
  totalPriceInPoints: prices.totalPrice.priceInPoints,
  transport,
})

export const createFeeRow = (id: string, name: string, price: number) =>
  createRow({
    product: createCartProduct(id, name, price),
    count: 1,
    prices: createPrices(price),
    assemblyId: id,
    transport: true,
  })

const sum = (rows: OrderRowRecord[]) =>
  rows.reduce((total, { totalPriceWithVat }) => total + (totalPriceWithVat ?? 0), 0)

export const withCount = (row: OrderRowRecord, quantity: number): OrderRowRecord => ({
  ...row,
  quantity,
  blocked: Math.min(row.blocked, quantity),
  totalPriceWithVat: row.unitPriceWithVat === null ? null : row.unitPriceWithVat * quantity,
  totalPriceInPoints: row.unitPriceInPoints * quantity,
})

/** Vouchers and other rows that no list shows are no goods. */
export const isGoods = ({ transport, quantity, product }: OrderRowRecord) =>
  !transport && quantity > 0 && product.sellingState !== 'NOT_VISIBLE'

/** Whether there is anything to deliver. */
export const hasGoods = ({ orderRows }: OrderRecord) => orderRows.some(isGoods)

/** Parts and services of a product follow its count, whatever count came for them. */
export const changeRows = ({ orderRows, price = 0 }: OrderRecord, items: OrderUpdateBody['items']) => {
  const changed = orderRows.map((row, index) => withCount(row, items[index]?.count ?? row.quantity))
  const rows = changed.map((row, index) => {
    const owner = changed.slice(0, index).findLast(({ product }) => product.id === row.stockItemAssemblyId)
    return owner && owner.product.id !== row.product.id ? withCount(row, owner.quantity) : row
  })
  return { orderRows: rows, price: price + sum(rows) - sum(orderRows) }
}
