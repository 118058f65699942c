import '../../../../tests/fakeShop'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Dimensions } from 'react-native'
import type { ComparedProduct } from '@/api/records/comparison'
import { FavoritesProvider } from '@/data/FavoritesProvider'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { openPages } from '../../../../tests/openPages'
import { UserProductComparePage } from './UserProductComparePage'

const Nothing = () => null
const Page = () => (
  <FavoritesProvider>
    <UserProductComparePage />
  </FavoritesProvider>
)

type Compared = { group?: string } & Partial<ComparedProduct>

/** A shop that compares these products, in groups of their own, by as many parameters. */
const open = async (products: Compared[], parametersCount = 3) => {
  let compared = products.map((product, index) => ({
    id: `p${index}`,
    name: `Produkt ${index}`,
    group: 'Telefony',
    normalPrice: 1000,
    ...product,
  }))
  const parameters = Array.from({ length: parametersCount }, (_, index) => ({
    id: `${index}`,
    title: `Parametr ${index}`,
  }))
  const createEntry = (titles: string[]) => {
    const members = compared.filter(({ group }) => titles.includes(group))
    return {
      productGroups: titles.map((title) => ({
        groupId: title.length,
        title,
        count: members.filter(({ group }) => group === title).length,
      })),
      techParamGroupNames: ['Vlastnosti'],
      techParamsHierarchy: { Vlastnosti: parameters },
      onlySameParamsInGroupMap: { Vlastnosti: true },
      products: members.map(({ id, name }) => ({ id, title: name })),
    }
  }
  openFakeShop<string>({
    'GET 1.2/cart': { body: { items: [] } },
    'GET 1.0/user/favoriteProducts': { body: { products: [], productsCount: 0 } },
    'GET 1.0/user/comparison': () => ({ body: compared }),
    'GET 1.0/user/comparison/parameters': () => {
      const titles = [...new Set(compared.map(({ group }) => group))]
      return { body: [createEntry(titles), ...titles.map((title) => createEntry([title]))] }
    },
    'DELETE 1.0/user/comparison/p0': () => {
      compared = compared.slice(1)
      return {}
    },
  })
  await openPages({ RootProductDetail: Nothing, RootProductCompare: Page }, 'RootProductCompare', {})
}

const getNames = () => screen.queryAllByTestId('testIDProductItemName').map(({ props }) => props.children)

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('draws only the part of a large comparison that is near the screen', async () => {
  await open(Array(40).fill({}), 200)
  await fireEvent.press(screen.getByRole('button', { name: 'Vlastnosti' }))
  expect(getNames()).toHaveLength(5)
  const titles = screen.getAllByText(/^Parametr/)
  expect(titles.length).toBeLessThan(60)
  expect(screen.getAllByText('-')).toHaveLength(5 * titles.length)
})

it('goes on showing the rows in sight when a split screen is entered', async () => {
  await open([{}], 200)
  await fireEvent.press(screen.getByRole('button', { name: 'Vlastnosti' }))
  const [page] = screen.root?.queryAll(({ type }) => type === 'RCTScrollView') ?? []
  if (page) await fireEvent.scroll(page, { nativeEvent: { contentOffset: { y: 6000 } } })
  const titles = screen.getAllByText(/^Parametr/).map(({ props }) => props.children)
  const inSight = titles[Math.floor(titles.length * 0.4)]
  const window = Dimensions.get('window')
  await act(async () => Dimensions.set({ window: { ...window, height: window.height / 2 } }))
  expect(screen.getByText(inSight)).toBeOnTheScreen()
  await act(async () => Dimensions.set({ window }))
})

it('returns to all products when the chosen group has none left', async () => {
  await open([{ group: 'Tablety' }, {}])
  await fireEvent.press(screen.getByRole('button', { name: /^Porovnáváte: / }))
  await fireEvent.press(screen.getByRole('radio', { name: 'Tablety (1)' }))
  expect(getNames()).toEqual(['Produkt 0'])
  expect(screen.queryByText('Zobrazit pouze rozdíly')).toBeNull()

  await fireEvent.press(screen.getByTestId('testIDRemoveCompared'))
  await pass(1000)
  expect(screen.getByRole('radio', { name: 'Všechny produkty (1)' })).toBeChecked()
  expect(getNames()).toEqual(['Produkt 1'])
})

it('a single product shows all its parameters, whatever was chosen for several', async () => {
  await open([{ group: 'Tablety' }, {}])
  await fireEvent.press(screen.getByRole('checkbox', { name: 'Zobrazit pouze rozdíly' }))
  expect(screen.queryByText('Vlastnosti')).toBeNull()
  await fireEvent.press(screen.getByRole('button', { name: /^Porovnáváte: / }))
  await fireEvent.press(screen.getByRole('radio', { name: 'Tablety (1)' }))
  expect(screen.getByText('Vlastnosti')).toBeOnTheScreen()
})

it.each([
  { product: {}, prices: ['1 000 Kč'], button: 'Přidat do košíku' },
  { product: { actionPrice: 900 }, prices: ['900 Kč', '1 000 Kč'], button: 'Přidat do košíku' },
  { product: { sellingState: 'NOT_SALEABLE' as const }, prices: [], button: 'Přidat do košíku' },
  { product: { timeLimitedOffer: true, saleableFrom: Date.now() + 5000 }, prices: ['1 000 Kč'], button: 'Již brzy' },
])('the tile of $product shows $prices and "$button"', async ({ product, prices, button }) => {
  await open([{ ...product, saleableFrom: product.saleableFrom && Date.now() + 5000 }])
  expect(screen.queryAllByText(/Kč$/).map(({ props }) => props.children.replaceAll('\u00a0', ' '))).toEqual(prices)
  expect(screen.getByRole('button', { name: button })).toBeOnTheScreen()
  await pass(5000)
  expect(screen.getByRole('button', { name: 'Přidat do košíku' })).toBeEnabled()
})
