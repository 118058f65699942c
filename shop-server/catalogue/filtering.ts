import type { ProductFilter, SelectedFilter } from '@/api/records/category'
import type { SampleFilter, SampleProduct } from '../../fixtures/SampleShop.ts'
import { getOwn } from '../getOwn.ts'

type Condition = { groupId: string; matches: (product: SampleProduct) => boolean }

/** A chosen range is one value whose id holds both ends, such as "r100-2500". */
const RANGE = /^r(-?\d+(?:\.\d+)?)-(-?\d+(?:\.\d+)?)$/

const createCondition = ({ id, values }: SelectedFilter): Condition => {
  const valueIds = new Set(values.map((value) => value.id))
  const ranges = values.flatMap((value) => {
    const [, min, max] = value.id.match(RANGE) ?? []
    return min === undefined || max === undefined ? [] : [{ min: Number(min), max: Number(max) }]
  })

  return {
    groupId: id,
    matches: ({ filterValues, filterNumbers }) => {
      const number = getOwn(filterNumbers, id)
      return (
        getOwn(filterValues, id)?.some((valueId) => valueIds.has(valueId)) ||
        (number !== undefined && ranges.some(({ min, max }) => number >= min && number <= max))
      )
    },
  }
}

/** Values of one filter widen the choice, filters narrow it. */
const createConditions = (selected: SelectedFilter[]) =>
  selected.filter(({ values }) => values.length > 0).map(createCondition)

export const filterProducts = (products: SampleProduct[], selected: SelectedFilter[]) => {
  const conditions = createConditions(selected)
  return conditions.length === 0
    ? products
    : products.filter((product) => conditions.every(({ matches }) => matches(product)))
}

type Tally = { counts: Map<string, number>; min: number; max: number }

/** Counts the products of each value under the other filters alone: a second value of the same filter adds products. */
const createTallies = (products: SampleProduct[], selected: SelectedFilter[]) => {
  const conditions = createConditions(selected)
  const tallies = new Map<string, Tally>()

  const getTally = (groupId: string) => {
    const known = tallies.get(groupId)
    if (known) {
      return known
    }
    const tally = { counts: new Map<string, number>(), min: Number.POSITIVE_INFINITY, max: Number.NEGATIVE_INFINITY }
    tallies.set(groupId, tally)
    return tally
  }

  for (const product of products) {
    const failed = conditions.filter(({ matches }) => !matches(product))
    const counts = (groupId: string) => failed.length === 0 || (failed.length === 1 && failed[0]?.groupId === groupId)

    for (const groupId in product.filterValues) {
      const tally = getTally(groupId)
      for (const valueId of product.filterValues[groupId] ?? []) {
        // A value that the selection rules out stays in the list, with a count of 0.
        tally.counts.set(valueId, (tally.counts.get(valueId) ?? 0) + (counts(groupId) ? 1 : 0))
      }
    }
    for (const groupId in product.filterNumbers) {
      const tally = getTally(groupId)
      const number = product.filterNumbers[groupId]
      if (number !== undefined && counts(groupId)) {
        tally.min = Math.min(tally.min, number)
        tally.max = Math.max(tally.max, number)
      }
    }
  }
  return tallies
}

const createRange = ({ id, name, type }: SampleFilter, tally?: Tally): ProductFilter[] => {
  if (!tally) {
    return []
  }
  const hasProducts = tally.min <= tally.max
  return [
    {
      id,
      name,
      type,
      values: [],
      min: hasProducts ? Math.floor(tally.min) : 0,
      max: hasProducts ? Math.ceil(tally.max) : 0,
    },
  ]
}

/** The filters that these products offer under a selection. */
export const createFilters = (
  filters: SampleFilter[],
  products: SampleProduct[],
  selected: SelectedFilter[],
): ProductFilter[] => {
  const tallies = createTallies(products, selected)

  return filters.flatMap((filter) => {
    if (filter.isRange) {
      return createRange(filter, tallies.get(filter.id))
    }
    const values = filter.values.flatMap((value) => {
      const count = tallies.get(value.groupId ?? filter.id)?.counts.get(value.id)
      return count === undefined ? [] : [{ ...value, count }]
    })
    return values.length === 0 ? [] : [{ id: filter.id, name: filter.name, type: filter.type, values }]
  })
}
