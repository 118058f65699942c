import type { ProductListItem } from './product'

export type ItemPrice = {
  priceInMoneyInclVat: number
  priceInMoneyExclVat: number
  priceInPoints: number
  /** The price paid wholly in money; 0 on cart lines that do not use it. */
  fullPriceInclVat: number
  fullPriceExclVat: number
}

export type SellingOption = {
  id: string
  label: string
  shortLabel?: string
  /** Absent for the default option that adds no service. */
  price?: ItemPrice | null
  chosen: boolean
  chosenReducedMode: boolean
  product?: ProductListItem
  recommend?: boolean
  displayVariant?: string
  disabled?: boolean
  disabledReducedPrice?: boolean
}

export type SellingOptionGroup = {
  id: string
  /** Chooses the icon. */
  type: string
  label: string
  description?: string
  articleId?: string
  icon?: string
  articleTitle?: string
  articleHtml?: string
  options: SellingOption[]
}

export type SellingOptionUpdate = {
  sellingOptionId: string
  stockItemId: string
  reducedMode?: boolean
}
