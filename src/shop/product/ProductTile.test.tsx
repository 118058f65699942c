import '../../../tests/fakeShop'
import { NavigationContainer } from '@react-navigation/native'
import { screen, userEvent } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import type { ProductListItem } from '@/api/records/product'
import { Typography } from '@/components/texts/Typography'
import { FavoritesProvider } from '@/data/FavoritesProvider'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import { renderApp } from '../../../tests/render'
import { InlineProductTile } from './InlineProductTile'
import { MemoLastVisitedProducts } from './LastVisitedProducts'
import { calculateItemWidth, MemoProductTileContainer } from './ProductTile'

const PRODUCT: ProductListItem = {
  id: 'phone',
  name: 'Telefon',
  thumbUrl: 'https://pictures.test/phone.svg',
  normalPrice: 9990,
  actionPrice: 7992,
  actionTypes: ['PREORDER', 'UNKNOWN', 'NEWS'],
  availability: 'skladem',
  ratingsCount: 12,
  averageRatingInPercent: 93,
  sellingState: 'SALEABLE',
  timeLimitedOffer: false,
  priceInfo: {
    currentPrice: { priceInclVat: 7992, priceExclVat: 6605 },
    originalPrice: { priceInclVat: 9990, priceExclVat: 8256 },
    priceWithPoints: { priceInMoneyInclVat: 6000, priceInMoneyExclVat: 4959, priceInPoints: 300 },
    currency: { id: '1', code: 'CZK', symbol: 'Kč' },
  },
}

const Stack = createAppStack<Record<string, undefined>>()

/** Draws a tile on a page from which it can open the product's own. */
const renderTile = (tile: ReactElement) =>
  renderApp(
    <GlobalSwrConfig>
      <FavoritesProvider>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ animation: 'none' }}>
            <Stack.Screen name="List">{() => tile}</Stack.Screen>
            <Stack.Screen name="RootProductDetail">{() => <Typography>Detail</Typography>}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </FavoritesProvider>
    </GlobalSwrConfig>,
  )

const getTexts = () => screen.queryAllByText(/./).map((element) => [element.props.children].flat().join(''))
const isDetailOpen = () => screen.queryByText('Detail') !== null

const prices = (...texts: string[]) => texts.map((text) => text.replace(/ /g, '\u00a0'))

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(false)
})
afterEach(() => jest.useRealTimers())

it('leaves out the products of a row that cannot be drawn', async () => {
  openFakeShop({})
  const { priceInfo, ...unpriced } = PRODUCT
  const swapped = { ...PRODUCT, id: 'swapped', normalPrice: '9990', availability: 7 }
  const sparse = { id: 'sparse', name: 'Skromný', normalPrice: 500, priceInfo, actionTypes: null }
  const items = [null, 'text', { ...unpriced, id: 'unpriced' }, swapped, sparse, PRODUCT] as unknown[]
  await renderTile(<MemoLastVisitedProducts items={items as ProductListItem[]} />)
  const names = screen.getAllByTestId('testIDProductItemName').map(({ props }) => props.children)
  expect(names).toEqual(['Skromný', 'Telefon'])
})

const POINTS_TEXT = '+300 bodů'
it.each([
  { customer: undefined, change: {}, shown: ['Novinka', ...prices('7 992 Kč', '9 990 Kč')], hidden: [POINTS_TEXT] },
  { customer: { canSpendPoints: false }, change: {}, shown: prices('7 992 Kč'), hidden: [POINTS_TEXT] },
  {
    customer: { canSpendPoints: true },
    change: {},
    shown: [POINTS_TEXT, ...prices('6 000 Kč')],
    hidden: prices('7 992 Kč'),
  },
  {
    customer: { canSpendPoints: true },
    change: {
      priceInfo: {
        ...PRODUCT.priceInfo,
        priceWithPoints: { priceInMoneyInclVat: 6000, priceInMoneyExclVat: 4959, priceInPoints: null },
      },
    },
    shown: prices('7 992 Kč', '9 990 Kč'),
    hidden: prices('6 000 Kč'),
  },
  {
    customer: undefined,
    change: { sellingState: 'NOT_SALEABLE' as const, availability: 'Předpokládaný termín dodání: ' },
    shown: ['Telefon'],
    hidden: [...prices('7 992 Kč'), 'Předpokládaný termín dodání: '],
  },
])('shows $shown to $customer', async ({ customer, change, shown, hidden }) => {
  openFakeShop({ 'GET 1.0/user/data': { body: customer } })
  await setLoggedIn(!!customer)
  await renderTile(<MemoProductTileContainer product={{ ...PRODUCT, ...change }} />)
  await pass(1000)
  expect(getTexts()).toEqual(expect.arrayContaining(shown))
  expect(getTexts().filter((text) => hidden.includes(text))).toEqual([])
})

it.each([
  { variant: 'NORMAL' as const, presses: 1 },
  { variant: 'LOADING' as const, presses: 0 },
])('keeps a press on its $variant button to itself', async ({ variant, presses }) => {
  openFakeShop({})
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime })
  const onAddPress = jest.fn()
  await renderTile(<MemoProductTileContainer product={PRODUCT} variant={variant} onAddPress={onAddPress} />)
  await user.press(screen.getByText('Do košíku'))
  expect([onAddPress.mock.calls.length, isDetailOpen()]).toEqual([presses, false])

  await user.press(screen.getByText('Telefon'))
  expect(isDetailOpen()).toBe(true)
})

it('asks a guest to sign in before a row changes favourites or the comparison', async () => {
  const shop = openFakeShop({})
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime })
  await renderTile(<InlineProductTile {...PRODUCT} uri={PRODUCT.thumbUrl} />)
  expect(getTexts()).toEqual(expect.arrayContaining(['20% sleva', 'Předobjednávka', 'Novinka']))

  await user.press(screen.getByLabelText('Oblíbené'))
  await user.press(screen.getByLabelText('Porovnat'))
  expect(jest.mocked(toast.show).mock.calls.map(([text]) => text)).toEqual([
    'Pro přidání produktu do oblíbených se musíte nejdříve přihlásit.',
    'Pro porovnání produktů se musíte nejdříve přihlásit.',
  ])
  expect([shop.calls, isDetailOpen()]).toEqual([[], false])
})

it.each([
  [359, 170.86],
  [360, 133.33],
  [411, 156],
  [420, 144],
])('makes a tile of a row on a screen of %i %f wide', (screenWidth, width) => {
  expect(calculateItemWidth(screenWidth)).toBeCloseTo(width, 2)
})
