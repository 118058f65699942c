import type { VanillaData } from '@/api/records/productDetail'
import { chooseVanillaItem, findItems, getExtraPriceDiff, getPreselectedItems } from './vanillaItems'

/** Groups of parts by their prices; the first part comes with the product unless the group has none. */
const createGroups = (prices: number[][], bareGroup?: number) =>
  prices.map((group, groupIndex) => ({
    groupId: `g${groupIndex}`,
    items: group.map((price, index) => ({
      stockItemId: `${groupIndex}-${index}`,
      price,
      preselectedItem: index === 0 && groupIndex !== bareGroup,
    })),
  })) as VanillaData['vanillaGroup']

it.each([
  {
    prices: [
      [10, 20],
      [5, 0],
    ],
    chosen: ['0-1', '1-1'],
    extra: 5,
  },
  {
    prices: [
      [0, 2.5],
      [2.5, 0],
    ],
    chosen: ['0-1', '1-1'],
    extra: 1,
  },
  {
    prices: [
      [10, 20],
      [5, 0],
    ],
    chosen: [],
    extra: 0,
  },
  {
    prices: [
      [10, 20],
      [5, 0],
    ],
    chosen: ['0-0', '1-1'],
    bareGroup: 0,
    extra: 5,
  },
])('the parts $chosen of $prices cost $extra more', ({ prices, chosen, bareGroup, extra }) => {
  const vanillaGroup = createGroups(prices, bareGroup)
  const chosenItems = chosen
    .map((stockItemId) => ({ stockItemId, groupId: `g${stockItemId[0]}` }))
    .reduce(chooseVanillaItem, getPreselectedItems(vanillaGroup))

  expect(chosenItems).toHaveLength(bareGroup === undefined || chosen.length > 0 ? 2 : 1)
  expect(getExtraPriceDiff(chosenItems, { price: 0, vanillaGroup })).toBe(extra)
})

it('finds the group of each part, also where two groups offer the same', () => {
  const [disk, otherDisk, memory] = createGroups([[10, 20], [10, 20], [5]])
  if (!disk || !otherDisk || !memory) throw new Error('Three groups are needed')
  const groups = [disk, { ...otherDisk, items: disk.items }, memory]
  expect(findItems(groups, ['0-1', '0-0'])).toEqual([
    { groupId: 'g0', stockItemId: '0-1' },
    { groupId: 'g1', stockItemId: '0-0' },
  ])
})

it('has no extra price without parts to choose', () => {
  expect(getExtraPriceDiff([])).toBeUndefined()
})
