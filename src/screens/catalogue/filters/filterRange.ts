import type { ProductFilter, ProductFilterValue } from '@/api/records/category'

export type Range = [low: number, high: number]

/** Whether the customer chooses between two numbers rather than from a list. */
export const isRangeFilter = ({ id, type }: ProductFilter) => id === 'price' || type === 'RANGE_NUMBER_CUSTOM'

const STORED_RANGE = /^r(-?[\d.]+)-(-?[\d.]+)$/

/** The chosen range as the one value of its filter. */
export const createRangeValue = ({ id }: ProductFilter, [low, high]: Range): ProductFilterValue => ({
  id: `r${low}-${high}`,
  name: `${low} - ${high}`,
  count: 1,
  groupId: id,
})

const getStoredRange = (values: ProductFilterValue[]): Range | undefined => {
  for (const { id } of values) {
    const [, low, high] = STORED_RANGE.exec(id) ?? []
    if (low && high) return [Number(low), Number(high)]
  }
  return undefined
}

export const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max))

export type RangeEnd = 0 | 1

/** The range with a typed number as one end. If it passes the other end, that one opens to its bound. */
export const enterEnd = ([low, high]: Range, [min, max]: Range, end: RangeEnd, text: string): Range => {
  if (!text) return [low, high]
  const typed = clamp(Number(text), min, max)
  return end === 0 ? [typed, typed > high ? max : high] : [typed < low ? min : low, typed]
}

/** The range to show: the stored one as far as it lies within the bounds, which other filters move. */
export const getShownRange = ([min, max]: Range, values: ProductFilterValue[]): Range => {
  const [low, high] = getStoredRange(values) ?? [min, max]
  return [clamp(low, min, max), clamp(high, min, max)]
}
