import type { Currency } from './money'

export type SellingState =
  | 'SALEABLE'
  | 'NOT_SALEABLE'
  | 'NOT_VISIBLE'
  | 'SOLD_OUT'
  | 'ENDED'
  | 'PREORDER'
  | 'PREORDER_KNOWN_PRICE'
  | 'LONG_TERM_UNAVAILABLE'

/** The price when the customer pays partly with loyalty points. */
export type PriceWithPoints = {
  priceInMoneyExclVat: number
  priceInMoneyInclVat: number
  /** Null: the product has no loyalty-club price. */
  priceInPoints: number | null
}

export type PriceInfo = {
  currentPrice: { priceExclVat: number; priceInclVat: number }
  originalPrice: { priceExclVat: number; priceInclVat: number }
  priceWithPoints?: PriceWithPoints | null
  currency: Currency
}

export type InstantDiscount = {
  code: string
  /** Crowns. */
  nominalValue: number
}

export type ReviewDiscussionRestriction = 'ALLOW' | 'READONLY' | 'DENY'

/** A product as lists, tiles and carousels receive it. Prices are crowns with VAT, times epoch milliseconds. */
export type ProductListItem = {
  id: string
  name: string
  thumbUrl: string
  normalPrice: number
  actionPrice?: number
  actionTypes: string[]
  availability: string
  ratingsCount: number
  averageRatingInPercent?: number
  sellingState: SellingState
  saleableFrom?: number
  saleableTo?: number
  timeLimitedOffer: boolean
  pricePerMeasureUnit?: string
  priceInfo: PriceInfo
  nameExtension?: string
  productCode?: string
  manufacturerCode?: string
  category?: string
  priceLevel?: string
  /** The colour word of the availability. */
  style?: string
  /** Discount wording such as "11%". */
  sale?: string
  reviewsCount?: number
  conditionInfo?: string
  instantDiscount?: InstantDiscount
  currentUserReviewId?: string
  isCurrentUserReviewEditable?: boolean
  isRatingAllowed?: boolean
  isFavorite?: boolean
}
