import type { ProductFilter, SelectedFilter } from '@/api/records/category'

/** What the server is asked for: each value under the filter it belongs to, which is not always the one that lists it. */
export const mapCustomGroupFilterValues = (filters: ProductFilter[]): SelectedFilter[] => {
  const groups = new Map<string, Set<string>>()
  for (const { id, values } of filters) {
    for (const value of values) {
      const groupId = value.groupId || id
      groups.set(groupId, (groups.get(groupId) ?? new Set()).add(value.id))
    }
  }
  // A plain record puts numeric ids in order, so the same choice made in another order is mostly the same question.
  return Object.entries(Object.fromEntries(groups)).map(([id, valueIds]) => ({
    id,
    values: [...valueIds].map((valueId) => ({ id: valueId })),
  }))
}
