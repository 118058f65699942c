import type { OrderRowRecord } from '@/api/records/order'
import type { ProductListItem } from '@/api/records/product'
import { getPriceAdvanced } from '@/shop/product/price'

/** The written prices of one ordered product. */
export type MoneyInfo = {
  quantity: number
  /** Nothing for a piece without a price. */
  unitPrice: string | null
  fullPrice: string | null
  fullPriceForFreePossible: string | null
}

export type ProductInfoItem = {
  product: Pick<ProductListItem, 'id' | 'name'> & Partial<ProductListItem>
  count: number
  /** The id of the product to which the row belongs: a part or a service names another one. */
  stockItemAssemblyId?: string
}

const writePrices = (
  quantity: number,
  piece: number | null | undefined,
  whole: number | null | undefined,
  symbol?: string,
): MoneyInfo => {
  const write = (price: typeof piece, zeroResult: 'EMPTY' | 'NUMBER' | 'FOR_FREE') =>
    getPriceAdvanced({ price, symbol, zeroResult, withRoundedResponse: false })
  return {
    quantity,
    unitPrice: write(piece, 'EMPTY'),
    fullPrice: write(whole, 'NUMBER'),
    fullPriceForFreePossible: write(whole, 'FOR_FREE'),
  }
}

export const getMoneyInfoFromCartItem = ({ product, count }: ProductInfoItem, symbol?: string) => {
  const piece = product.actionPrice ?? product.normalPrice
  return writePrices(count, piece, count * (piece ?? 0), symbol)
}

/** The row's own total counts: it may hold a discount that the pieces do not show. */
export const getPriceInfoFromOrderRow = (
  {
    quantity,
    unitPriceWithVat,
    totalPriceWithVat,
  }: Pick<OrderRowRecord, 'quantity' | 'unitPriceWithVat' | 'totalPriceWithVat'>,
  symbol?: string,
) => writePrices(quantity, unitPriceWithVat, totalPriceWithVat, symbol)

/** A product and its parts stand together; the result tells at which row such a group ends. */
export const createLastPieceChecker =
  (rows: readonly { stockItemAssemblyId?: string }[]) =>
  (index: number): boolean =>
    index === rows.length - 1 || rows[index]?.stockItemAssemblyId !== rows[index + 1]?.stockItemAssemblyId
