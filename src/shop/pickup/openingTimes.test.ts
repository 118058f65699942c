import type { ShopOpenHourChange } from '@/api/records/shop'
import { getChangeDayTime, getWeekDayTime, getWeekEndTime } from './openingTimes'

const LONG = '09:00 - 19:00'
const SHORT = '09:00 - 12:00'
const CLOSED = 'zavřeno'

it.each([
  { values: [LONG, LONG, LONG, LONG, LONG, CLOSED, CLOSED], rows: [`Po - Pá ${LONG}`, `So - Ne ${CLOSED}`] },
  {
    values: [LONG, LONG, LONG, LONG, SHORT, SHORT, CLOSED],
    rows: [`Po ${LONG}`, `Út ${LONG}`, `St ${LONG}`, `Čt ${LONG}`, `Pá ${SHORT}`, `So ${SHORT}`, `Ne ${CLOSED}`],
  },
  { values: [LONG], rows: [`Po ${LONG}`] },
  { values: [], rows: [] },
])('writes the week $values', ({ values, rows }) => {
  const hours = values.map((value, dayOfWeek) => ({ dayOfWeek, value }))
  const written = [...getWeekDayTime(hours), ...getWeekEndTime(hours)]
  expect(written.map(({ title, content }) => `${title} ${content}`)).toEqual(rows)
})

it.each<[Partial<ShopOpenHourChange>, string]>([
  [{ date: '2026-12-24', dayOfWeek: 4, morningOpeningHours: SHORT }, `24. 12. čtvrtek ${SHORT}`],
  [{ date: '27. 12. 2026', dayOfWeek: 7 }, '27. 12. neděle zavřeno'],
  [
    { date: 'brzy', dayOfWeek: 8, morningOpeningHours: SHORT, afternoonOpeningHours: '13:00 - 15:00' },
    `${SHORT} 13:00 - 15:00`,
  ],
  [{ date: '', dayOfWeek: 0, morningOpeningHours: '', afternoonOpeningHours: '13:00 - 15:00' }, '13:00 - 15:00'],
])('writes the change %j', (change, title) => {
  const sample = { date: '', dayOfWeek: 0, morningOpeningHours: null, afternoonOpeningHours: null, note: null }
  expect(getChangeDayTime([{ ...sample, ...change }])).toMatchObject([{ title }])
})
