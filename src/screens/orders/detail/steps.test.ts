import type { ParcelTrackingStep } from '@/api/records/order'
import { filterOnlyEdgesAndMaxOneInMiddle } from './steps'

const createSteps = (count: number, current?: number) =>
  Array.from(
    { length: count },
    (_, place): ParcelTrackingStep => ({
      title: String(place + 1),
      icon: 'NEW',
      current: place + 1 === current,
      highlight: false,
      originatesInAxis: true,
    }),
  )

it.each([
  { count: 5, current: 4, shown: '145' },
  { count: 4, current: undefined, shown: '134' },
  { count: 5, current: 1, shown: '135' },
  { count: 3, current: 2, shown: '123' },
  { count: 1, current: 1, shown: '1' },
])('of $count steps with the $current. in progress $shown are shown', ({ count, current, shown }) => {
  const steps = filterOnlyEdgesAndMaxOneInMiddle(createSteps(count, current))
  expect(steps.map(({ title }) => title).join('')).toBe(shown)
})
