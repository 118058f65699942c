import type { ProductFilter, SelectedFilter } from '@/api/records/category'

/**
 * The filters as the server takes them: each value stands under the filter that it belongs to, which is not always the
 * one that lists it.
 */
export const mapCustomGroupFilterValues = (filters: ProductFilter[]): SelectedFilter[] => {
  const groups = new Map<string, Set<string>>()
  for (const { id, values } of filters) {
    for (const value of values) {
      const groupId = value.groupId || id
      groups.set(groupId, (groups.get(groupId) ?? new Set()).add(value.id))
    }
  }
  // An object sorts its numeric ids. So the same choice, made in another order, mostly finds its answer in the cache.
  return Object.entries(Object.fromEntries(groups)).map(([id, valueIds]) => ({
    id,
    values: [...valueIds].map((valueId) => ({ id: valueId })),
  }))
}
