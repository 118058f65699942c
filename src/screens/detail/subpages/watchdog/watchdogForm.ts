import { z } from 'zod'
import type { PriceWatchdogForm, PriceWatchdogType, WatchdogPeriod } from '@/api/records/watchdog'
import {
  findPossibleError,
  HIGHER_THAN_ZERO_ERROR,
  NOT_PRICE_NUMBER_ERROR,
  type PossibleError,
  REQUIRED_ERROR,
} from '@/components/forms/forms'
import { removeWhiteSpace } from '@/core/texts'

export const PeriodItems: Record<WatchdogPeriod, { label: string }> = {
  ONE_TIME: { label: 'jednorázově' },
  DAYS_14: { label: '14 dní' },
  MONTHS_ONE: { label: 'jeden měsíc' },
  MONTHS_THREE: { label: 'tři měsíce' },
  MONTHS_SIX: { label: 'půl roku' },
}

export const BalanceItems: Record<PriceWatchdogType, { label: string }> = {
  PRICE_CHANGE: { label: 'změna ceny o' },
  PRICE_RISE: { label: 'nárůst ceny nad' },
  PRICE_FALL: { label: 'pokles ceny pod' },
}

const PRICE_ERRORS: PossibleError[] = [
  { checkInvalid: (price) => price === '', message: REQUIRED_ERROR },
  { checkInvalid: (price) => !Number.isFinite(Number(price)), message: NOT_PRICE_NUMBER_ERROR },
  { checkInvalid: (price) => Number(price) < 1, message: HIGHER_THAN_ZERO_ERROR },
]

/** The blanks of grouped digits do not count; a comma makes the price no number. */
export const PRICE_FORM = z.custom<PriceWatchdogForm>().superRefine(({ PRICE }, { addIssue }) => {
  const error = findPossibleError(PRICE_ERRORS, removeWhiteSpace(String(PRICE)))
  if (error) {
    addIssue({ code: 'custom', message: error.message, path: ['PRICE'] })
  }
})
