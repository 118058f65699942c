import type { ShopOpenHour, ShopOpenHourChange } from '@/api/records/shop'
import { TimeUtils } from '@/core/TimeUtils'
import { isFullFilledString } from '@/core/texts'

/** Monday is day 0 of the usual hours, but day 1 of their changes. */
export const DAYS = [
  { title: 'Pondělí', shortTitle: 'Po' },
  { title: 'Úterý', shortTitle: 'Út' },
  { title: 'Středa', shortTitle: 'St' },
  { title: 'Čtvrtek', shortTitle: 'Čt' },
  { title: 'Pátek', shortTitle: 'Pá' },
  { title: 'Sobota', shortTitle: 'So' },
  { title: 'Neděle', shortTitle: 'Ne' },
]

const toRow = ({ dayOfWeek, value }: ShopOpenHour) => ({
  key: String(dayOfWeek),
  title: DAYS[dayOfWeek]?.shortTitle ?? '',
  content: value,
})

/** One row for days that have the same hours. When the server sends only some of the days, each has its own row. */
const fold = (hours: ShopOpenHour[], dayCount: number, title: string) => {
  const [first] = hours
  return first && hours.length === dayCount && hours.every(({ value }) => value === first.value)
    ? [{ key: first.value, title, content: first.value }]
    : hours.map(toRow)
}

export const getWeekDayTime = (hours: ShopOpenHour[]) => fold(hours.slice(0, 5), 5, 'Po - Pá')
export const getWeekEndTime = (hours: ShopOpenHour[]) => fold(hours.slice(5, 7), 2, 'So - Ne')

const getChangeTitle = ({ date, dayOfWeek, morningOpeningHours, afternoonOpeningHours }: ShopOpenHourChange) => {
  const day = date && TimeUtils.getLocalDate(TimeUtils.getParsableDate(date), 'd. M.')
  const dayName = DAYS[dayOfWeek - 1]?.title.toLocaleLowerCase('cs')
  const hours = [morningOpeningHours, afternoonOpeningHours].filter(isFullFilledString)
  return [day, dayName, ...(hours.length > 0 ? hours : ['zavřeno'])].filter(Boolean).join(' ')
}

export const getChangeDayTime = (changes: ShopOpenHourChange[]) =>
  changes.map((change) => ({ title: getChangeTitle(change), date: change.date, note: change.note }))
