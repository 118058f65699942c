import type { WatchDogItem } from '@/api/records/watchdog'
import { isDefined } from '@/core/presence'

const KINDS: Record<WatchDogItem['type'], string> = {
  AVAILABILITY_CHANGE: 'Změna dostupnosti',
  AVAILABILITY_STOCK: 'Změna dostupnosti',
  PRICE_CHANGE: 'Změna ceny',
  PRICE_FALL: 'Změna ceny',
  PRICE_RISE: 'Změna ceny',
}

const PERIODS: Record<WatchDogItem['watcherPeriod'], string> = {
  ONE_TIME: 'jednorázově',
  DAYS_14: '14 dní',
  MONTHS_ONE: 'jeden měsíc',
  MONTHS_THREE: 'tři měsíce',
  MONTHS_SIX: 'půl roku',
}

/** The shop may send a kind or a period that this version does not know. */
export const getKindText = (type: WatchDogItem['type']) => KINDS[type] ?? ''
export const getPeriodText = (period: WatchDogItem['watcherPeriod']) => PERIODS[period] ?? ''

type InfoLine = { label: string; value: string; isStrong?: boolean; testID?: string }

/** Rounded, because the difference of two prices can come out as 70.10000000000001. */
const writePrice = (price: number) => `${Math.round(price * 100) / 100} Kč`

/** The present stock, or the wanted and the present price. */
export const getStockOrPriceInfo = ({
  type,
  availability,
  product,
  lastPrice,
  priceComparison,
}: WatchDogItem): InfoLine[] => {
  if (type === 'AVAILABILITY_STOCK') {
    const value = availability === 'NOSTOCK' ? '0 kusů' : (product.availability ?? '')
    return [{ label: 'Stav na skladě:', value, isStrong: true, testID: 'testIDStockAvailabilityStock' }]
  }
  if (type !== 'PRICE_CHANGE' || !isDefined(lastPrice)) {
    return []
  }
  return [
    ...(isDefined(priceComparison)
      ? [{ label: 'Požadovaná cena (s DPH):', value: writePrice(lastPrice - priceComparison), isStrong: true }]
      : []),
    { label: 'Aktuální cena (s DPH):', value: writePrice(lastPrice), testID: 'testIDStockPriceChange' },
  ]
}
