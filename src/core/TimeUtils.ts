import { isValid } from 'date-fns/isValid'
import { lightFormat } from 'date-fns/lightFormat'
import { parseISO } from 'date-fns/parseISO'
import { getShopTime } from './shopTime'

/** What the server calls a date: epoch milliseconds as number or text, or an ISO text. */
export type DateValue = number | string | Date | null | undefined

const SECOND = 1000
const MINUTE = 60 * SECOND
const HOUR = 60 * MINUTE
const DATE_FORMAT = 'd. M. yyyy'
const CACHE_MINUTES = 10

const readDate = (value: DateValue): Date | null => {
  // The server writes 0 where it has no date.
  if (!value || Number(value) === 0) {
    return null
  }
  const date = typeof value === 'string' && Number.isNaN(Number(value)) ? parseISO(value) : new Date(Number(value))
  return isValid(date) ? date : null
}

/** Reads "24. 12. 2026"; a month or day that there is not is no date. */
const readCzechDate = (text: string) => {
  const [, day, month, year] = /^(\d{1,2})\. (\d{1,2})\. (\d{4})$/.exec(text) ?? []
  const date = new Date(Number(year), Number(month) - 1, Number(day))
  return date.getDate() === Number(day) && date.getMonth() === Number(month) - 1 ? date : null
}

const AGES = [
  { unit: 365 * 24 * HOUR, one: 'před rokem', many: 'lety' },
  { unit: 24 * HOUR, one: 'včera', many: 'dny' },
  { unit: HOUR, one: 'před hodinou', many: 'hodinami' },
  { unit: MINUTE, one: 'před minutou', many: 'minutami' },
]

const getAgeText = (age: number) => {
  const row = AGES.find(({ unit }) => age >= unit)
  if (!row) {
    return 'před minutou'
  }
  const count = Math.floor(age / row.unit)
  return count === 1 ? row.one : `před ${count} ${row.many}`
}

export const TimeUtils = {
  second: SECOND,
  minute: MINUTE,
  hour: HOUR,
  format: { fullDateFormat: 'd. M. yyyy H:mm' },

  /** How long ago something was noted. A phone's clock can be set back since, so the noted time may lie in the future. */
  getAge: (notedAt = 0) => Math.abs(Date.now() - notedAt),

  /** An empty text for a date that is missing or cannot be read. */
  getLocalDate: (value: DateValue, pattern = DATE_FORMAT) => {
    const date = readDate(value)
    return date ? lightFormat(date, pattern) : ''
  },

  getParsableDate: (text: string) => {
    const date = parseISO(text)
    return isValid(date) ? date : readCzechDate(text)
  },

  /** How long ago something happened, in Czech words. */
  getTimeInterval: (value: DateValue) => {
    const date = readDate(value)
    return date ? getAgeText(getShopTime() - date.getTime()) : ''
  },

  getUTCDateFormatted: (instant: Date) => instant.toISOString().slice(0, 10),

  secondsToMinutes: (seconds: number) => Math.round(seconds / 60),

  // Unused so far, down to the end.

  getDate: (value: number | string | Date = new Date()) => new Date(value).toString(),

  getYear: () => new Date().getFullYear(),

  getFirstDate: () => TimeUtils.getDate(0),

  cacheMinutes: CACHE_MINUTES,

  checkIfBigDifference: (dateText: string) => TimeUtils.getAge(new Date(dateText).getTime()) > CACHE_MINUTES * MINUTE,

  REFRESH_DATE: 'REFRESH_DATE',
}
