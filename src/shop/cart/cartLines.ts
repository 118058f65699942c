import type { CartItem, CartProduct, CartRecord } from '@/api/records/cart'

/** Which lines of the basket are meant. */
export const GoodsVariant = { ALL: 'ALL', PRODUCTS: 'PRODUCTS', DISCOUNTS: 'DISCOUNTS' } as const
export type GoodsVariant = keyof typeof GoodsVariant

export const onlyDiscountFilter = ({ discount }: CartItem) => !!discount

export const onlyProductsFilter = (line: CartItem) => !onlyDiscountFilter(line)

export const findProductLine = (lines: readonly CartItem[] = [], productId: string) =>
  lines.find(({ product }) => product.id === productId)

/** 0 for a product that is not in the basket. */
export const getCountForProduct = (lines: readonly CartItem[] = [], productId: string) =>
  findProductLine(lines, productId)?.count ?? 0

/** The pieces of all goods; vouchers do not count. */
export const getCartProductsCount = (lines?: readonly CartItem[]) =>
  lines?.filter(onlyProductsFilter).reduce((sum, { count }) => sum + count, 0)

type OfferedLine = { product: Pick<CartProduct, 'sellingState'>; timeLimitedOfferInvalid?: boolean }

/** The goods can no longer be had for the price of their line. */
export const isOfferGone = ({ product: { sellingState }, timeLimitedOfferInvalid }: OfferedLine) =>
  sellingState === 'SOLD_OUT' || sellingState === 'ENDED' || !!timeLimitedOfferInvalid

export const areAllProductSaleableInApp = (lines: readonly CartItem[]) =>
  lines.every((line) => line.salableWithinMobileApp || onlyDiscountFilter(line))

const LINE_FILTERS = { PRODUCTS: onlyProductsFilter, DISCOUNTS: onlyDiscountFilter }

/** The read of the basket with only the lines that are meant. */
export const newFilterCartByVariant = <Read extends { data?: CartRecord }>(variant: GoodsVariant, read: Read): Read =>
  variant === GoodsVariant.ALL || !read.data
    ? read
    : { ...read, data: { ...read.data, items: read.data.items?.filter(LINE_FILTERS[variant]) } }
