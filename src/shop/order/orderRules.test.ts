import type { ParcelTrackingStep } from '@/api/records/order'
import { createLastPieceChecker, getMoneyInfoFromCartItem, getPriceInfoFromOrderRow } from './moneyInfo'
import { filterOnlyEdgesAndMaxOneInMiddle } from './timeline/steps'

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

it('draws a line under each product with its parts', () => {
  const rows = ['notebook', 'notebook', 'mouse'].map((stockItemAssemblyId) => ({ stockItemAssemblyId }))
  expect(rows.map((_, index) => createLastPieceChecker(rows)(index))).toEqual([false, true, true])
})

it('writes what a row costs, however its pieces were priced', () => {
  const row = { quantity: 3, unitPriceWithVat: 100.5, totalPriceWithVat: 299 }
  expect(getPriceInfoFromOrderRow(row, 'Kč')).toEqual({
    quantity: 3,
    unitPrice: '100,5\u00a0Kč',
    fullPrice: '299\u00a0Kč',
    fullPriceForFreePossible: '299\u00a0Kč',
  })
  const gift = { product: { id: '1', name: 'Dárek', actionPrice: 0, normalPrice: 100 }, count: 2 }
  expect(getMoneyInfoFromCartItem(gift)).toEqual({
    quantity: 2,
    unitPrice: null,
    fullPrice: '0\u00a0Kč',
    fullPriceForFreePossible: 'Zdarma',
  })
})
