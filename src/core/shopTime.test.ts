import { getShopTime, noteShopTime } from './shopTime'

const SECOND = 1000
const MINUTE = 60 * SECOND
const DAY = 24 * 60 * MINUTE

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it.each([
  { clock: 'right', lead: 0 },
  { clock: '20 minutes fast', lead: 20 * MINUTE },
  { clock: 'two days slow', lead: -2 * DAY },
])('tells the time of the shop on a phone whose clock is $clock, until that is set', ({ lead }) => {
  const shopTime = Date.now()
  const note = (age: number, headers = {}) => noteShopTime({ date: new Date(shopTime - age).toUTCString(), ...headers })
  jest.setSystemTime(shopTime + lead)
  note(0)
  const isRight = () => Math.abs(getShopTime() - shopTime) < 2 * SECOND
  expect(isRight()).toBe(true)

  note(30 * SECOND)
  note(DAY, { age: '86400' })
  noteShopTime({})
  noteShopTime({ date: 'včera' })
  expect(isRight()).toBe(true)

  jest.setSystemTime(shopTime)
  note(0)
  expect(isRight()).toBe(true)
})
