import { TimeUtils } from './TimeUtils'

const NOW = new Date(2024, 2, 5, 10, 7)
const { second, minute, hour } = TimeUtils
const day = 24 * hour

beforeEach(() => jest.useFakeTimers({ now: NOW }))
afterEach(() => jest.useRealTimers())

it.each([
  { value: NOW.getTime(), text: '5. 3. 2024 10:07' },
  { value: String(NOW.getTime()), text: '5. 3. 2024 10:07' },
  { value: NOW.toISOString(), text: '5. 3. 2024 10:07' },
  { value: '2024-03-05', text: '5. 3. 2024 0:00' },
  { value: 0, text: '' },
  { value: null, text: '' },
  { value: 'zítra', text: '' },
])('prints the date $value as "$text"', ({ value, text }) => {
  expect(TimeUtils.getLocalDate(value, TimeUtils.format.fullDateFormat)).toBe(text)
})

it.each([
  [-5 * minute, 'před minutou'],
  [119 * second, 'před minutou'],
  [2 * minute, 'před 2 minutami'],
  [3 * hour, 'před 3 hodinami'],
  [day, 'včera'],
  [2 * day - second, 'včera'],
  [2 * day, 'před 2 dny'],
  [400 * day, 'před rokem'],
  [800 * day, 'před 2 lety'],
])('tells an age of %d ms as "%s"', (age, text) => {
  expect(TimeUtils.getTimeInterval(Date.now() - age)).toBe(text)
})

it.each([
  ['5. 3. 2024', new Date(2024, 2, 5)],
  ['2024-03-05T10:07:00Z', new Date(Date.UTC(2024, 2, 5, 10, 7))],
  ['5. 13. 2024', null],
  ['brzy', null],
])('reads the text "%s" as a date', (text, date) => {
  expect(TimeUtils.getParsableDate(text)).toEqual(date)
})
