import type { ComparedProduct, CompareParamsGroup } from '@/api/records/comparison'
import { getCurrentParams, getGroupOptions, normalizeParams } from './compareColumns'

const PHONE: ComparedProduct = {
  id: 'phone',
  name: 'Telefon',
  thumbUrl: 'phone.png',
  timeLimitedOffer: false,
  normalPrice: 100,
  sellingState: 'SALEABLE',
}
const createEntry = (productGroups: CompareParamsGroup['productGroups']): CompareParamsGroup => ({
  productGroups,
  techParamGroupNames: ['Displej', 'Baterie', 'Balení'],
  techParamsHierarchy: {
    Balení: [{ id: 'cable', title: 'Kabel' }],
    Baterie: [{ id: 'capacity', title: 'Kapacita' }],
    Displej: [
      { id: 'size', title: 'Úhlopříčka' },
      { id: 'kind', title: 'Typ' },
      { id: 'note', title: 'Typ' },
    ],
    Nové: [{ id: 'new', title: 'Novinka' }],
  },
  techParamsValues: {
    phone: { size: '6"', kind: 'OLED', note: '', capacity: '5000', cable: 'ano', new: 'ano' },
    tablet: { size: '11"', kind: 'OLED', note: null, capacity: '5000', cable: 'ano' },
  },
  techSameParamValues: { kind: true, capacity: true, cable: true },
  onlySameParamsInGroupMap: { Balení: true },
  products: [
    { id: 'tablet', title: 'Tablet', pictureUrl: 'tablet.png', timeLimitedOffer: false },
    { id: 'phone', title: 'Telefon', pictureUrl: 'other.png', timeLimitedOffer: false },
  ],
})
const GROUPS = [
  { groupId: 7, count: 3, title: 'Tablety' },
  { groupId: 2, count: 2, title: 'Telefony' },
]
const ENTRIES = [createEntry(GROUPS), ...GROUPS.map((group) => createEntry([group]))]

const getValues = (onlyDiff: boolean) =>
  normalizeParams(ENTRIES, [PHONE], onlyDiff, 0).map(({ columnId, columnValues }) => [
    columnId,
    ...columnValues.map(({ heading, values }) => [heading, ...values.map(({ value }) => value)]),
  ])

it('puts the values of all products into the same rows', () => {
  expect(getValues(false)).toEqual([
    ['tablet', ['Nové', '-'], ['Displej', '11"', 'OLED', '-'], ['Baterie', '5000'], ['Balení', 'ano']],
    ['phone', ['Nové', 'ano'], ['Displej', '6"', 'OLED', ''], ['Baterie', '5000'], ['Balení', 'ano']],
  ])
})

it('leaves out what is the same', () => {
  expect(getValues(true)).toEqual([
    ['tablet', ['Nové', '-'], ['Displej', '11"', '-'], ['Baterie']],
    ['phone', ['Nové', 'ano'], ['Displej', '6"', ''], ['Baterie']],
  ])
})

it('shows a product that stands only in the parameters, without a price', () => {
  expect(normalizeParams(ENTRIES, [PHONE], false, 0).map(({ product }) => product)).toEqual([
    { id: 'tablet', name: 'Tablet', thumbUrl: 'tablet.png', timeLimitedOffer: false },
    PHONE,
  ])
  expect(normalizeParams(ENTRIES, [], false, 0)).toEqual([])
  expect(normalizeParams([], [PHONE], false, 0)).toEqual([])
})

it('copes with ids that are texts, and counts the products of a group that comes without a count', () => {
  const group = JSON.parse('{ "groupId": "7", "title": "Tablety" }')
  const entries = [createEntry([group]), createEntry([group])]
  expect(getGroupOptions(entries)[7]).toEqual({ label: 'Tablety', count: 2 })
  expect(normalizeParams(entries, [PHONE], false, 7)).toHaveLength(2)
})

it('offers all products first, then the groups by their ids', () => {
  expect(Object.entries(getGroupOptions(ENTRIES))).toEqual([
    ['0', { label: 'Všechny produkty', count: 5 }],
    ['2', { label: 'Telefony', count: 2 }],
    ['7', { label: 'Tablety', count: 3 }],
  ])
  expect(
    [0, 2, 7, 5].map((groupId) => ENTRIES.indexOf(getCurrentParams(ENTRIES, groupId) as CompareParamsGroup)),
  ).toEqual([0, 2, 1, -1])
})
