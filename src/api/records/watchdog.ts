import type { ProductListItem } from './product'

export type WatchdogPeriod = 'ONE_TIME' | 'DAYS_14' | 'MONTHS_ONE' | 'MONTHS_THREE' | 'MONTHS_SIX'

export type PriceWatchdogType = 'PRICE_CHANGE' | 'PRICE_RISE' | 'PRICE_FALL'

export type WatchDogItem = {
  id: string
  product: ProductListItem
  type: PriceWatchdogType | 'AVAILABILITY_CHANGE' | 'AVAILABILITY_STOCK'
  watcherPeriod: WatchdogPeriod
  created: number
  expired: number
  note: string
  /** "NOSTOCK" when none is in stock. */
  availability: string
  lastPrice: number
  /** The amount that the customer entered for a price watchdog. */
  priceComparison?: number
}

export type WatchDogsData = { items: WatchDogItem[] }

export type AvailabilityWatchdogBody = { note: string }

export type PriceWatchdogBody = {
  note: string
  watcherPeriod: WatchdogPeriod
  priceComparison: number
  watcherType: PriceWatchdogType
}

export type PriceWatchdogForm = {
  NOTE: string
  PERIOD: WatchdogPeriod
  /** As the customer has typed it, with spaces between the digits. */
  PRICE: string | number
  BALANCE: PriceWatchdogType
}
