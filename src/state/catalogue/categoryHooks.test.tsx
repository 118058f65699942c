import '../../../tests/phone'
import { act, renderHook } from '@testing-library/react-native'
import type { ProductFilter } from '@/api/records/category'
import { useStore } from '../store/useStore'
import {
  useCategoryAreAnyFilters,
  useCategoryFilters,
  useCategoryFilterValues,
  useCategorySetFilterValue,
} from './categoryHooks'
import type { FilterValueSetter } from './createCategoryStateSlice'

const value = (id: string, groupId = 'g') => ({ id, groupId, name: id, count: 1 })
const filter = (id: string, values = [value('a'), value('b'), value('c')]): ProductFilter => ({
  id,
  name: id,
  type: 'STRING',
  values,
})
const BRAND = filter('brand')
const RATING = filter('rating')

type Step = Parameters<FilterValueSetter>

beforeEach(() => useStore.setState(useStore.getInitialState(), true))

it.each<{ what: string; set: ProductFilter; category?: string; steps: Step[]; chosen: Record<string, string[]> }>([
  {
    what: 'clears a filter from any category',
    set: BRAND,
    category: 'c2',
    steps: [[undefined, 'clearFilter']],
    chosen: {},
  },
  {
    what: 'drops the filters of another category',
    set: RATING,
    category: 'c2',
    steps: [[value('b'), undefined, [value('c')]]],
    chosen: { rating: ['c', 'b'] },
  },
  {
    what: 'replaces all values',
    set: BRAND,
    steps: [[undefined, 'replaceAllValuesByOne', [value('c')]]],
    chosen: { brand: ['c'] },
  },
  {
    what: 'adds a filter with all its values',
    set: RATING,
    steps: [[undefined, 'replaceAllValuesByOne', [value('c')]]],
    chosen: { brand: ['a'], rating: ['c'] },
  },
  { what: 'changes nothing without a value', set: BRAND, steps: [[]], chosen: { brand: ['a'] } },
  { what: 'adds a new filter last', set: RATING, steps: [[value('a')]], chosen: { brand: ['a'], rating: ['a'] } },
  { what: 'appends a value', set: BRAND, steps: [[value('b')]], chosen: { brand: ['a', 'b'] } },
  { what: 'tells values of two groups apart', set: BRAND, steps: [[value('a', 'h')]], chosen: { brand: ['a', 'a'] } },
  {
    what: 'keeps one rating at a time',
    set: RATING,
    steps: [[value('a')], [value('b')]],
    chosen: { brand: ['a'], rating: ['b'] },
  },
  { what: 'removes a value, and a filter with its last one', set: BRAND, steps: [[value('a')]], chosen: {} },
])('the value setter $what', ({ set, category = 'c1', steps, chosen }) => {
  const { filterValueSetter } = useStore.getState().category.filter
  filterValueSetter(BRAND, 'c1')(value('a'))

  for (const step of steps) {
    filterValueSetter(set, category)(...step)
  }
  const { filters } = useStore.getState().category.filter
  expect(Object.fromEntries(filters.map(({ id, values }) => [id, values.map((one) => one.id)]))).toEqual(chosen)
})

it('draws a component again only for the filters of its own category', async () => {
  let drawings = 0
  const { result } = await renderHook(() => {
    drawings += 1
    return {
      filters: useCategoryFilters('c1'),
      areAny: useCategoryAreAnyFilters('c1'),
      values: useCategoryFilterValues('brand', 'c1'),
      setBrand: useCategorySetFilterValue(BRAND, 'c1'),
    }
  })
  expect(result.current).toMatchObject({ filters: [], areAny: false, values: [] })

  await act(async () => useStore.getState().setOptionalVersion('1'))
  await act(async () => useStore.getState().category.filter.filterValueSetter(BRAND, 'c2')(value('a')))
  expect(drawings).toBe(1)

  await act(async () => result.current.setBrand(value('b')))
  expect(result.current).toMatchObject({ areAny: true, values: [value('b')] })
  expect(drawings).toBe(2)
})
