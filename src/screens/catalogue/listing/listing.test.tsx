import '../../../../tests/fakeShop'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ProductFilter } from '@/api/records/category'
import { toast } from '@/platform/dialogs/toast'
import { useStore } from '@/state/store/useStore'
import { pass } from '../../../../tests/fakeShop'
import {
  CATEGORY,
  choose,
  createPage,
  getPageName,
  navigation,
  openCatalogue,
  openListing,
  PRODUCTS_CALL,
  press,
} from '../../../../tests/openCatalogue'
import { CategoryPage } from './CategoryPage'

const MAKER: ProductFilter = {
  id: 'maker',
  name: 'Značka',
  type: 'STRING',
  values: [
    { id: 'a', name: 'Ombrek', count: 100 },
    { id: 'b', name: 'Jiskron', count: 0 },
  ],
}
const [OMBREK, JISKRON] = MAKER.values as [ProductFilter['values'][0], ProductFilter['values'][0]]

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('filters that match nothing leave their chips, the way to other filters and the reset', async () => {
  await openListing({ count: (selected) => (selected.length ? 0 : 100) })
  await choose(MAKER, JISKRON)

  expect(screen.getByText('V této kategorii se momentálně nenachází žádný produkt.')).toBeOnTheScreen()
  expect(screen.getByText('Jiskron')).toBeOnTheScreen()
  expect(screen.getByRole('button', { name: 'Filtrovat' })).toBeOnTheScreen()
  await press('Resetovat')
  expect(screen.getByText(getPageName(1))).toBeOnTheScreen()
})

it('new filters start at the first page, and so does the list without them, however far it was read', async () => {
  const shop = await openListing()
  const expectFirstPage = () =>
    expect(screen.getByRole('button', { name: 'Stránka 1, právě zobrazená' })).toBeOnTheScreen()
  for (const goOn of ['Stránka 2', 'Zobrazit dalších 30']) {
    await press(goOn)
    shop.calls.splice(0)
    await choose(MAKER, OMBREK)
    expectFirstPage()
    expect(shop.calls.flatMap(({ name }) => /page=(\d)/.exec(name)?.[1] ?? [])).toEqual(['1'])
    await press('Stránka 3')
    await press('Zrušit filtr Značka')
    expectFirstPage()
  }
})

it('a listing uses the products that were asked for before it was drawn', async () => {
  const shop = await openCatalogue()
  CategoryPage.preload(CATEGORY)
  await act(async () => navigation.navigate('SpecCategoryList', CATEGORY))
  await pass(100)

  expect(screen.getByText(getPageName(1))).toBeOnTheScreen()
  // What the cache holds is not asked for again.
  CategoryPage.preload(CATEGORY)
  const names = shop.calls.map(({ name }) => name)
  expect(names.filter((name) => name.includes('categories/c'))).toEqual([
    'GET 1.0/categories/children/c',
    PRODUCTS_CALL(1),
  ])
})

it('the offers of a sale are read again once when the customer returns', async () => {
  const page = createPage(1, 1)
  const read = 'POST 1.0/stickers/novinky/products?page=1&pageSize=30&sort=DEFAULT&direction=ASC'
  const body = { ...page, items: page.items.map((product) => ({ ...product, timeLimitedOffer: true })) }
  const shop = await openCatalogue({ answers: { [read]: { body } } })
  await act(async () => navigation.navigate('CategorySalesProductsList', { stickerSemanticUrl: 'novinky' }))
  await pass(100)
  await act(async () => navigation.navigate('SpecCategoryList', CATEGORY))
  await pass(6 * 60_000)
  await act(async () => navigation.goBack())
  await pass(100)
  expect(shop.calls.filter(({ name }) => name === read)).toHaveLength(2)
})

it.each([
  { when: 'the products are refused', name: PRODUCTS_CALL(1), answer: { status: 404 } },
  { when: 'the answer is empty', name: PRODUCTS_CALL(1), answer: {} },
  { when: 'the lower categories do not come', name: 'GET 1.0/categories/children/c', answer: { status: 429 } },
])('says so when $when, and can try again', async ({ name, answer }) => {
  jest.spyOn(console, 'error').mockImplementation()
  let isFailing = true
  const good = name === PRODUCTS_CALL(1) ? { body: createPage(1, 100) } : { body: [] }
  await openListing({ answers: { [name]: () => (isFailing ? answer : good) } })
  expect(screen.getByText('Něco se pokazilo...')).toBeOnTheScreen()

  isFailing = false
  await press('Opakovat')
  expect(screen.getByText(getPageName(1))).toBeOnTheScreen()
})

it.each([{ status: 429 }, { body: [{ id: 'd', name: 'Nižší', type: 'category' }] }])(
  'products wait 3 s for the lower categories, which are left out when they come or fail later: %j',
  async (answer) => {
    jest.spyOn(console, 'error').mockImplementation()
    await openListing({ answers: { 'GET 1.0/categories/children/c': { delay: 20_000, ...answer } } })
    await pass(3000)
    expect(screen.getByText(getPageName(1))).toBeOnTheScreen()
    await pass(20_000)
    expect(screen.getByText(getPageName(1))).toBeOnTheScreen()
    expect(screen.queryByText('Nižší')).toBeNull()
  },
)

it('a failure under filters leaves the way to other filters open', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  const answer = ({ body }: { body?: string }) =>
    body?.includes('maker') ? { status: 404 } : { body: createPage(1, 100) }
  await openListing({ answers: { [PRODUCTS_CALL(1)]: answer } })
  await choose(MAKER, OMBREK)
  expect(screen.getByText('Něco se pokazilo...')).toBeOnTheScreen()
  expect(screen.queryByText(getPageName(1))).toBeNull()

  await press('Zrušit filtr Značka')
  expect(screen.getByText(getPageName(1))).toBeOnTheScreen()
})

it('a product that no tile can draw is left out', async () => {
  const { items, pager } = createPage(1, 2)
  const odd = { ...items[0], actionTypes: 'PRICE' }
  await openListing({ answers: { [PRODUCTS_CALL(1)]: { body: { items: [odd, items[1]], pager } } } })
  expect(screen.getByText('Výrobek 2')).toBeOnTheScreen()
  expect(screen.queryByText('Výrobek 1')).toBeNull()
})

it('a category without products says so and leads home', async () => {
  await openListing({ count: () => 0 })
  expect(screen.getByText('V této kategorii nic není...')).toBeOnTheScreen()
  await press('Vrátit se domů')
  expect(navigation.getCurrentRoute()?.name).toBe('Home')
})

it('adds pages one by one, and starts with the first when it is opened again', async () => {
  const shop = await openListing()
  await press('Zobrazit dalších 30')
  await press('Zobrazit dalších 30')
  const expectShownPage = (page: number) =>
    expect(screen.getByRole('button', { name: `Stránka ${page}, právě zobrazená` })).toBeOnTheScreen()
  expectShownPage(3)
  expect(shop.calls.filter(({ name }) => name.includes('/products')).map(({ name }) => name)).toEqual(
    [1, 2, 3].map((page) => PRODUCTS_CALL(page)),
  )

  await act(async () => navigation.goBack())
  await act(async () => navigation.navigate('SpecCategoryList', CATEGORY))
  await pass(100)
  expectShownPage(1)
})

it('says when more products cannot be read, and asks for them again at the next press', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  const show = jest.spyOn(toast, 'show')
  let isFailing = true
  const answer = () => (isFailing ? { status: 404 } : { body: createPage(2, 100) })
  await openListing({ answers: { [PRODUCTS_CALL(2)]: answer } })
  await press('Zobrazit dalších 30')
  expect(show.mock.calls).toEqual([['Další položky se nepodařilo načíst.', 'SHORT']])
  expect(screen.getByText(getPageName(1))).toBeOnTheScreen()

  isFailing = false
  await press('Zobrazit dalších 30')
  expect(screen.getByRole('button', { name: 'Stránka 2, právě zobrazená' })).toBeOnTheScreen()
  expect(show).toHaveBeenCalledTimes(1)
})

it('a page that cannot be read leaves the way to the others', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  await openListing({ answers: { [PRODUCTS_CALL(2)]: { status: 404 } } })
  await press('Stránka 2')
  expect(screen.getByText('Něco se pokazilo...')).toBeOnTheScreen()
  await press('Stránka 3')
  expect(screen.getByText(getPageName(3))).toBeOnTheScreen()
})

it('reads nothing while filters are chosen on a page above it', async () => {
  const shop = await openListing({ filters: [MAKER] })
  await act(async () => navigation.navigate('CategoryFilter', CATEGORY))
  await pass(100)
  const getListings = () => shop.calls.splice(0).filter(({ name }) => name.includes('/products'))
  getListings()
  await choose(MAKER, OMBREK)
  expect(getListings()).toEqual([])

  await press('Zobrazit')
  expect(getListings()).toEqual([
    { name: PRODUCTS_CALL(1), body: expect.objectContaining({ selectedFilters: [expect.anything()] }) },
  ])
})

it('another sort starts at the first page and keeps the products in view until the new ones come', async () => {
  const cheapest = PRODUCTS_CALL(1, 'sort=PRICE&direction=ASC')
  await openListing({ answers: { [cheapest]: { delay: 1000, body: createPage(5, 200) } } })
  await press('Stránka 2')
  await press(/Řazení/)
  await fireEvent.press(screen.getByText('Nejlevnější'))
  await press('Potvrdit')
  expect(screen.getByText(getPageName(2))).toBeOnTheScreen()

  await pass(1000)
  expect(screen.getByText(getPageName(5))).toBeOnTheScreen()
  expect(screen.queryByText(getPageName(2))).toBeNull()
})

it('the sort dialog starts with the sort that was chosen in another listing meanwhile', async () => {
  const dearest = PRODUCTS_CALL(1, 'sort=PRICE&direction=DESC')
  await openListing({ answers: { [dearest]: { body: createPage(1, 100) } } })
  await act(async () => useStore.getState().category.sort.setSortId('PRICE_HIGHEST'))
  await pass(100)
  await press(/Řazení/)
  expect(screen.getByRole('radio', { name: 'Nejdražší' })).toBeChecked()
})

describe('sales', () => {
  const createSale = (name: string, stickerSemanticUrl: string, active = true) => ({
    id: name,
    name,
    stickerSemanticUrl,
    active,
  })
  const openSales = async (body: unknown) => {
    await openCatalogue({ answers: { 'GET 1.0/categories/sales': { body } } })
    await act(async () => navigation.navigate('CategorySalesMenuList'))
    await pass(100)
  }

  it.each([{ sales: [] }, { sales: [createSale('Vánoce', 'vanoce', false)] }])(
    'the page says when there are none',
    async ({ sales }) => {
      await openSales(sales)
      expect(screen.getByText('Není žádná aktuální akce RYX')).toBeOnTheScreen()
    },
  )

  it.each([
    { name: 'Výprodej', route: 'CategorySalesProductsList' },
    { name: 'Televize', route: 'SpecCategoryList' },
  ])('$name opens $route', async ({ name, route }) => {
    await openSales([createSale('Výprodej', 'vyprodej'), createSale('Televize', '')])
    await fireEvent.press(screen.getByText(name))
    expect(navigation.getCurrentRoute()).toMatchObject({ name: route, params: { id: name } })
  })

  it('a sale that is not named cannot be read', async () => {
    await openCatalogue()
    await act(async () => navigation.navigate('CategorySalesProductsList'))
    expect(screen.getByText('Chybí informace ke kategorii.')).toBeOnTheScreen()
  })
})
