import '../../../../tests/fakeShop'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ProductFilter } from '@/api/records/category'
import { useStore } from '@/state/store/useStore'
import { pass } from '../../../../tests/fakeShop'
import { type PhoneEvent, reportAtOnce } from '../../../../tests/onPhone'
import { CATEGORY, choose, navigation, openCatalogue, press } from '../../../../tests/openCatalogue'
import { createRangeValue } from './filterRange'

const FILTERS_CALL = 'POST 1.3/categories/c/filters'

const createFilter = (id: string, filter: Partial<ProductFilter>): ProductFilter => ({
  id,
  name: id,
  type: 'STRING',
  values: [],
  ...filter,
})
const createValues = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: `v${index}`, name: `Hodnota ${index}`, count: 5 }))

const MAKER = createFilter('Značka', { values: createValues(2) })
const PRICE = createFilter('price', { name: 'Cena', type: 'RANGE_NUMBER', min: 100, max: 2000 })
const SAVING = createFilter('saving', { name: 'Sleva', type: 'RANGE_NUMBER_CUSTOM', min: 0, max: 500 })

const openFilters = async (settings: Parameters<typeof openCatalogue>[0]) => {
  const shop = await openCatalogue(settings)
  await act(async () => navigation.navigate('CategoryFilter', CATEGORY))
  await pass(100)
  return shop
}

const openFilter = async (filter: ProductFilter, answers?: object) => {
  const shop = await openCatalogue({ filters: [filter], answers: { ...answers } })
  await act(async () => navigation.navigate('CategoryFilterList', { category: CATEGORY, filterId: filter.id }))
  await pass(100)
  return shop
}

const getChosen = () =>
  useStore
    .getState()
    .category.filter.getFilters(CATEGORY.id)
    .flatMap(({ values }) => values)
const getRanges = () => getChosen().map(({ id, groupId }) => ({ id, groupId }))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('a failed read is a failure, not a category without filters', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  let isFailing = true
  await openFilters({ answers: { [FILTERS_CALL]: () => (isFailing ? { status: 404 } : { body: [] }) } })
  expect(screen.getByText('Něco se pokazilo...')).toBeOnTheScreen()

  isFailing = false
  await press('Opakovat')
  expect(screen.getByText('V této části se momentálně nenachází žádný filter.')).toBeOnTheScreen()
})

it('offers the filters that can narrow the choice and counts what is chosen in them', async () => {
  const filters = [
    MAKER,
    PRICE,
    SAVING,
    createFilter('Barva', { values: [{ id: 'x', name: 'x', count: 0 }] }),
    { ...PRICE, name: 'Jediná cena', max: PRICE.min },
  ]
  await openFilters({ filters })
  await choose(MAKER, ...MAKER.values)

  const isOffered = (name: string) =>
    !screen.getByRole('button', { name: new RegExp(name) }).props.accessibilityState?.disabled
  expect(['Značka', 'Cena', 'Sleva', 'Barva', 'Jediná cena'].map(isOffered)).toEqual([true, true, true, false, false])
  expect(screen.getByText('2')).toBeOnTheScreen()
})

it('marks a pressed value at once and takes the next press when the new counts are there', async () => {
  let delay = 0
  const shop = await openFilter(MAKER, { [FILTERS_CALL]: () => ({ body: [MAKER], delay }) })
  delay = 1000
  const pressValue = (name: RegExp) => fireEvent.press(screen.getByRole('checkbox', { name }))

  await pressValue(/Hodnota 0/)
  expect(screen.getByRole('checkbox', { name: /Hodnota 0/ })).toBeChecked()
  await pass(100)
  await pressValue(/Hodnota 1/)
  expect(screen.getByRole('checkbox', { name: /Hodnota 1/ })).not.toBeChecked()

  await pass(1000)
  await pressValue(/Hodnota 1/)
  await pass(1000)
  expect(shop.calls.at(-1)?.body).toEqual({ selectedFilters: [{ id: 'Značka', values: [{ id: 'v0' }, { id: 'v1' }] }] })
})

it.each([
  { type: 'STRING', count: 10, isSearched: false },
  { type: 'STRING', count: 11, isSearched: true },
  { type: 'BOOLEAN', count: 50, isSearched: false },
] as const)('$count values of type $type can be searched: $isSearched', async ({ type, count, isSearched }) => {
  await openFilter(createFilter('f', { type, values: createValues(count) }))
  expect(screen.queryAllByLabelText('Hledat')).toHaveLength(isSearched ? 1 : 0)
})

it('finds values by a part of their names', async () => {
  await openFilter(createFilter('f', { values: createValues(30) }))
  await fireEvent.changeText(screen.getByLabelText('Hledat'), 'hodnota 2')
  await pass(200)
  expect(screen.getAllByRole('checkbox')).toHaveLength(11)
})

describe('a range', () => {
  const type = async (label: 'Od' | 'Do', text: string) => {
    await fireEvent(screen.getByLabelText(label), 'focus')
    await fireEvent.changeText(screen.getByLabelText(label), `${text} Kč`)
  }
  const leave = (label: 'Od' | 'Do') => fireEvent(screen.getByLabelText(label), 'blur')
  const getShown = () => [screen.getByLabelText('Od').props.value, screen.getByLabelText('Do').props.value]

  it.each([
    {
      what: 'a number in the bounds',
      label: 'Od',
      text: '500',
      shown: ['500 Kč', '2\u00a0000 Kč'],
      stored: 'r500-2000',
    },
    {
      what: 'a number below the bounds',
      label: 'Od',
      text: '5',
      shown: ['100 Kč', '2\u00a0000 Kč'],
      stored: undefined,
    },
    {
      what: 'a number above the bounds',
      label: 'Do',
      text: '9000',
      shown: ['100 Kč', '2\u00a0000 Kč'],
      stored: undefined,
    },
    { what: 'nothing', label: 'Do', text: '', shown: ['100 Kč', '2\u00a0000 Kč'], stored: undefined },
  ] as const)('takes $what', async ({ label, text, shown, stored }) => {
    await openFilter(PRICE)
    await type(label, text)
    await leave(label)
    await pass(500)
    expect(getShown()).toEqual(shown)
    expect(getRanges().map(({ id }) => id)).toEqual(stored ? [stored] : [])
  })

  it.each([PRICE, SAVING])('of $name is stored once, under its own filter, after a pause', async (filter) => {
    const shop = await openFilter(filter)
    const before = shop.count(FILTERS_CALL)
    for (const text of ['2', '20', '200']) {
      await type('Od', text)
      await pass(300)
    }
    expect(getRanges()).toEqual([])
    await pass(500)
    expect(getRanges()).toEqual([{ id: `r200-${filter.max}`, groupId: filter.id }])
    expect(shop.count(FILTERS_CALL)).toBe(before + 1)
  })

  it('is no filter any more once it is whole again', async () => {
    await openFilter(PRICE)
    await type('Od', '500')
    await pass(500)
    await type('Od', '100')
    await pass(500)
    expect(getRanges()).toEqual([])
  })

  it('that is reset returns to its bounds, and what was waiting is not stored', async () => {
    await openFilter(PRICE)
    await type('Od', '500')
    await pass(500)
    await type('Od', '700')
    await act(async () => useStore.getState().category.filter.clearFilter('price'))
    await leave('Od')
    await pass(1000)
    expect(getShown()).toEqual(['100 Kč', '2\u00a0000 Kč'])
    expect(getRanges()).toEqual([])
  })

  it('is typed anew, whichever end comes first', async () => {
    await openFilter(PRICE)
    const enter = async (label: 'Od' | 'Do', text: string) => {
      await fireEvent(screen.getByLabelText(label), 'focus')
      for (let length = 1; length <= text.length; length += 1) {
        await fireEvent.changeText(screen.getByLabelText(label), `${text.slice(0, length)} Kč`)
        // A pause between two digits does not end the number.
        await pass(600)
      }
      await leave(label)
    }
    for (const [label, text, id] of [
      ['Do', '300', 'r100-300'],
      ['Od', '200', 'r200-300'],
      ['Od', '1400', 'r1400-2000'],
      ['Do', '1500', 'r1400-1500'],
      ['Do', '1200', 'r100-1200'],
      ['Od', '1100', 'r1100-1200'],
    ] as const) {
      await enter(label, text)
      await pass(500)
      expect(getRanges().map((range) => range.id)).toEqual([id])
    }
  })

  /** Each touch brings the blur of one field and the focus of the other. */
  const touchAtOnce = (...labels: ('Od' | 'Do')[]) =>
    reportAtOnce(
      ...labels.flatMap((label): PhoneEvent[] => [
        [screen.getByLabelText(label === 'Od' ? 'Do' : 'Od'), 'onBlur'],
        [screen.getByLabelText(label), 'onFocus'],
      ]),
    )

  it.each([
    { first: 'Od', text: '400', touched: ['Do'], shown: ['400 Kč', ' Kč'], next: '500', id: 'r400-500' },
    { first: 'Do', text: '9000', touched: ['Od'], shown: [' Kč', '2\u00a0000 Kč'], next: '250', id: 'r250-2000' },
    { first: 'Od', text: '400', touched: ['Do', 'Od'], shown: [' Kč', '2\u00a0000 Kč'], next: '', id: 'r400-2000' },
  ] as const)('takes $text in "$first" when $touched is touched next', async ({ first, text, touched, ...end }) => {
    await openFilter(PRICE)
    await choose(PRICE, createRangeValue(PRICE, [200, 300]))
    await type(first, text)
    await touchAtOnce(...touched)
    expect(getShown()).toEqual(end.shown)
    await fireEvent.changeText(screen.getByDisplayValue('Kč'), `${end.next} Kč`)
    await press('Zobrazit')
    expect(getRanges().map(({ id }) => id)).toEqual([end.id])
  })

  it.each([
    { text: '500', id: 'r500-900' },
    { text: '1700', id: 'r1700-2000' },
    { text: '', id: 'r100-900' },
  ])('counts at once when the customer types "$text" and opens the products', async ({ text, id }) => {
    await openFilter(PRICE)
    await type('Do', '900')
    await pass(500)
    await type('Od', '1300')
    await type('Od', text)
    await press('Zobrazit')
    expect(navigation.getCurrentRoute()?.name).toBe('SpecCategoryList')
    expect(getRanges()).toEqual([{ id, groupId: 'price' }])
  })
})
