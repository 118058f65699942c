import type { ProductListItem } from './product'

export type HomepageSection = {
  name: string
  products: ProductListItem[]
}

export type TimeLimitedOfferBanner = {
  department: string
  /** "DAILY", "WEEKEND" or "WEEKLY"; another kind has no title. */
  type: string
  validFrom: number
  validTo: number
  limitedOfferItems: ProductListItem[]
}
