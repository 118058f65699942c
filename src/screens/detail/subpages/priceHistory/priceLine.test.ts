import { createPriceLine } from './priceLine'

const DAY = 86_400_000
const createPoints = (...prices: number[]) =>
  prices.map((price, index) => ({ price, time: Date.UTC(2026, 0, 1, 12) + index * DAY }))
const repeat = (count: number) => createPoints(...Array.from({ length: count }, () => 100))

it.each([
  { count: 0, width: 330 },
  { count: 7, width: 330 },
  { count: 8, width: 371 },
  { count: 20, width: 971 },
])('a line of $count prices is $width wide', ({ count, width }) => {
  expect(createPriceLine(repeat(count), 330).width).toBe(width)
})

it.each([
  { prices: [12999, 11990], floor: '11\u00a0890\u00a0Kč', top: '12\u00a0999\u00a0Kč' },
  { prices: [80, 400], floor: '0\u00a0Kč', top: '400\u00a0Kč' },
  { prices: [0], floor: '0\u00a0Kč', top: '1\u00a0Kč' },
])('the axis of $prices goes from $floor to $top', ({ prices, floor, top }) => {
  const { marks } = createPriceLine(createPoints(...prices), 330)
  expect([marks[0]?.text, marks.at(-1)?.text]).toEqual([floor, top])
})

it('a price holds until the next one, and the last runs on past its dot', () => {
  const { path, dots } = createPriceLine(createPoints(200, 100), 330)
  const corners = path
    .slice(1)
    .split('L')
    .map((corner) => corner.split(' ').map(Number))
  const [first, second] = dots

  expect(corners.map(([, y]) => y)).toEqual([first?.y, first?.y, second?.y, second?.y])
  expect([corners[0]?.[0], corners[2]?.[0]]).toEqual([first?.x, second?.x])
  expect(corners[3]?.[0]).toBeGreaterThan(second?.x ?? 0)
  expect(corners[3]?.[0]).toBeLessThanOrEqual(330)
})

it.each([
  { time: '1679400000000', date: '21. 3. 2023' },
  { time: 'brzy', date: '' },
])('a price of the time "$time" has the date "$date"', ({ time, date }) => {
  expect(createPriceLine([{ price: 1, time }], 330).dots).toMatchObject([{ date }])
})
