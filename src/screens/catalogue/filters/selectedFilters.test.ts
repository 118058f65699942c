import type { ProductFilter, ProductFilterValue } from '@/api/records/category'
import { mapCustomGroupFilterValues } from './selectedFilters'

const createFilter = (id: string, ...values: [id: string, groupId?: string][]): ProductFilter => ({
  id,
  name: id,
  type: 'STRING',
  values: values.map(([valueId, groupId]): ProductFilterValue => ({ id: valueId, name: valueId, count: 1, groupId })),
})

it.each<{ what: string; filters: ProductFilter[]; sent: Record<string, string[]> }>([
  { what: 'nothing', filters: [], sent: {} },
  { what: 'a plain filter', filters: [createFilter('color', ['red'], ['blue'])], sent: { color: ['red', 'blue'] } },
  {
    what: 'values that a group only lists',
    filters: [createFilter('offers', ['stock', 'availability'], ['NEWS', 'actionType'])],
    sent: { availability: ['stock'], actionType: ['NEWS'] },
  },
  {
    what: 'one value chosen in two places',
    filters: [
      createFilter('offers', ['RYX', 'maker'], ['stock', 'availability']),
      createFilter('maker', ['RYX'], ['Ombrek']),
    ],
    sent: { maker: ['RYX', 'Ombrek'], availability: ['stock'] },
  },
  {
    what: 'ids that a record knows already',
    filters: [createFilter('constructor', ['__proto__']), createFilter('__proto__', ['a'])],
    sent: { constructor: ['__proto__'], ['__proto__']: ['a'] },
  },
])('sends $what under the filters that the values belong to', ({ filters, sent }) => {
  const expected = Object.entries(sent).map(([id, values]) => ({ id, values: values.map((value) => ({ id: value })) }))
  expect(mapCustomGroupFilterValues(filters)).toEqual(expected)
})

it('puts numeric ids first, in their order', () => {
  const filters = ['12', 'price', '3'].map((id) => createFilter(id, ['a']))
  expect(mapCustomGroupFilterValues(filters).map(({ id }) => id)).toEqual(['3', '12', 'price'])
})
