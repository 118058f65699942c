import type { CartItem, CartProduct, CartRecord } from '@/api/records/cart'
import type { ItemPrice } from '@/api/records/sellingOption'
import { getCartPriceOnlyAssembly, getCartPriceOnlyDiscount, getCartPriceOnlyProducts } from '@/shop/product/price'
import { findProductLine } from './cartLines'

/** How a press changes the count of a line. */
export const CART_ITEM_CHANGER = {
  INC: ({ count }: CartItem) => count + 1,
  DEC: ({ count }: CartItem) => Math.max(0, count - 1),
  NUL: () => 0,
  NOOP: ({ count }: CartItem) => count,
}

/** A press that the shop does not know of yet. It names no count, so it can be applied to whatever record arrives. */
export type CartChange = {
  productId: string
  changer: (line: CartItem) => number
  /** The sold-out offer whose pieces the product takes over. */
  replaced?: CartItem
}

/** Adds the line or puts it in the place of the product's own: should there be several, the shop means the first. */
const putLine = (lines: CartItem[], changed: CartItem) => {
  const known = findProductLine(lines, changed.product.id)
  return known ? lines.map((line) => (line === known ? changed : line)) : [...lines, changed]
}

const replaceLine = (lines: CartItem[], offerId: string, productId: string) => {
  const offer = findProductLine(lines, offerId)
  if (!offer || offerId === productId) {
    return lines
  }
  // Until the shop sends the new line, it looks like the old one, only that it can be had.
  const product: CartProduct = { ...offer.product, id: productId, linkedProductId: undefined, sellingState: 'SALEABLE' }
  const target = findProductLine(lines, productId) ?? { ...offer, product, count: 0, timeLimitedOfferInvalid: false }
  return putLine(putLine(lines, { ...offer, count: 0 }), { ...target, count: target.count + offer.count })
}

export const createCartDeltaProducer = (
  record: CartRecord,
  productId: string,
  changer: CartChange['changer'],
  replaced?: CartItem,
): CartRecord => {
  const lines = record.items ?? []
  if (replaced?.product.linkedProductId) {
    return { ...record, items: replaceLine(lines, replaced.product.id, replaced.product.linkedProductId) }
  }
  const line = findProductLine(lines, productId)
  return line ? { ...record, items: putLine(lines, { ...line, count: changer(line) }) } : record
}

const multiply = (price: ItemPrice, ratio: number): ItemPrice => ({
  priceInMoneyInclVat: price.priceInMoneyInclVat * ratio,
  priceInMoneyExclVat: price.priceInMoneyExclVat * ratio,
  priceInPoints: price.priceInPoints * ratio,
  fullPriceInclVat: price.fullPriceInclVat * ratio,
  fullPriceExclVat: price.fullPriceExclVat * ratio,
})

const priceLine = (line: CartItem, known?: CartItem): CartItem => {
  if (!known?.count || known.count === line.count || !known.prices?.totalPrice) {
    return line
  }
  const ratio = line.count / known.count
  const hooks = known.hooks?.map((hook) => {
    const totalPrice = hook.prices?.totalPrice
    // Services and accessories come once for each piece.
    return hook.count === known.count && totalPrice
      ? { ...hook, count: line.count, prices: { ...hook.prices, totalPrice: multiply(totalPrice, ratio) } }
      : hook
  })
  return { ...line, hooks, prices: { ...known.prices, totalPrice: multiply(known.prices.totalPrice, ratio) } }
}

const getPoints = ({ prices, hooks = [] }: CartItem) =>
  [prices, ...hooks.map((hook) => hook.prices)].reduce((sum, price) => sum + (price?.totalPrice?.priceInPoints ?? 0), 0)

/** The prices that the shop is going to send for the new counts, so that the customer need not wait for them. */
const priceRecord = (record: CartRecord, known: CartRecord): CartRecord => {
  // Lines keep their places, and new ones come after them.
  const items = record.items?.map((line, place) => priceLine(line, known.items?.[place])) ?? []
  const bought = { ...record, items: items.filter(({ count }) => count > 0) }
  const money = getCartPriceOnlyProducts(bought) + getCartPriceOnlyAssembly(bought) - getCartPriceOnlyDiscount(bought)
  const summary = record.summaryPriceIncludingDiscount

  return {
    ...record,
    items,
    summaryPriceIncludingDiscount: {
      ...summary,
      priceInMoney: { ...summary?.priceInMoney, priceInclVat: money },
      priceInPoints: bought.items.reduce((sum, line) => sum + getPoints(line), 0),
    },
  }
}

const computeChanged = (record: CartRecord, changes: readonly CartChange[]) =>
  changes.length > 0
    ? priceRecord(
        changes.reduce(
          (changed, { productId, changer, replaced }) => createCartDeltaProducer(changed, productId, changer, replaced),
          record,
        ),
        record,
      )
    : record

const applied = new WeakMap<readonly CartChange[], { record: CartRecord; result: CartRecord }>()

/**
 * The basket as it will be once the shop knows of the changes. The same input gives the same object: a new one would
 * look like a further change to those who show the basket.
 */
export const applyChanges = (record: CartRecord, changes: readonly CartChange[]) => {
  const known = applied.get(changes)
  if (known?.record === record) {
    return known.result
  }
  const result = computeChanged(record, changes)
  applied.set(changes, { record, result })
  return result
}
