export type Currency = {
  id: string
  /** An ISO code such as "CZK". */
  code: string
  symbol: string
}

export type PriceAmount = {
  priceInclVat: number
  priceExclVat: number
  currency: Currency
  /** Only amounts that may be free say whether they are above zero. */
  positiveAmount?: boolean
}
