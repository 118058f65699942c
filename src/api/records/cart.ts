import type { PriceAmount } from './money'
import type { PriceInfo, ProductListItem } from './product'
import type { CategoryPathStep, VanillaData } from './productDetail'
import type { ItemPrice, SellingOptionGroup } from './sellingOption'

export type CartProduct = ProductListItem & {
  /** Set on time-limited offers: the same goods at the standard price. */
  linkedProductId?: string
  vanillaData?: VanillaData | null
  manufacturerName?: string
  defaultCategory?: { path: CategoryPathStep[] }
}

export type CartItemPrices = {
  /** Bought at the reduced price in exchange for loyalty points. */
  reducedPriceMode: boolean
  unitPrice: ItemPrice
  totalPrice: ItemPrice
}

export type CartDiscount = {
  code: string
  title: string
  description?: string
  /** The money that the voucher saves. */
  nominalValue: number
}

export type CartVirtualHook = {
  title: string
  link?: string
}

export type CartItemHook = {
  product?: CartProduct
  virtualHook?: CartVirtualHook
  count: number
  /** Some hooks carry only the mode. */
  prices: Pick<CartItemPrices, 'reducedPriceMode'> & Partial<CartItemPrices>
  /** A service chosen through a selling-option group, as opposed to an attached product. */
  sellingOption: boolean
  salableWithinMobileApp: boolean
}

export type CartItem = {
  product: CartProduct
  count: number
  prices: CartItemPrices
  /** Present on voucher lines only. */
  discount?: CartDiscount | null
  hooks?: CartItemHook[]
  sellingOptionGroups?: SellingOptionGroup[]
  salableWithinMobileApp: boolean
  timeLimitedOfferInvalid: boolean
}

export type CartAssembly = {
  id: string
  name: string
  example: string
  description: string
  price: number
  priceVat: number
  pricePoints?: number
  selected: boolean
  priceInfo: PriceInfo
}

export type CartSummaryPrice = {
  priceInMoney: PriceAmount
  priceInPoints: number
  fullPrice: PriceAmount
  withReducedMode: boolean
  zero: boolean
  fullPriceOrPriceInMoneyAndPoinsIsZero: boolean
}

export type CartRecord = {
  items?: CartItem[]
  assemblies: CartAssembly[]
  assemblyServiceCount: number
  vanillaAssemblyCount: number
  /** End of the reservation in epoch milliseconds; nothing when the goods are not reserved. */
  blockedUntil?: number | null
  summaryPriceIncludingDiscount: CartSummaryPrice
  summaryPrice: CartSummaryPrice
  summaryPriceIncludingTransportAndDiscount: CartSummaryPrice
}

export type CartUpdateItem = {
  /** The wanted count; 0 removes the line. */
  count: number
  productId: string
  dependentStockItemIds?: string[]
}

export type PriceModeUpdate = {
  stockItemId: string
  reducedPrice: boolean
}
