import '../../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import type { ProductDetailProduct } from '@/api/records/productDetail'
import { POPUP } from '@/core/Popup'
import { FavoritesProvider } from '@/data/FavoritesProvider'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import type { KnownProduct, RootStackParamList } from '@/navigation/routes'
import { toast } from '@/platform/dialogs/toast'
import { HistoryProvider } from '@/shop/history/HistoryProvider'
import { getPriceAdvanced } from '@/shop/product/price'
import { createSampleShop } from '../../../../fixtures/createSampleShop'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { renderApp } from '../../../../tests/render'
import { ProductDetailPage } from './ProductDetailPage'

const MINUTE = 60_000

const sample = createSampleShop({ now: Date.now(), pictureHost: 'https://shop.test' })
const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()
const Nothing = () => null

const PAGES: [keyof RootStackParamList, ComponentType<never>][] = [
  ['RootTabNavigator', Nothing],
  ['RootProductDetail', ProductDetailPage],
  ['PreBasketPage', Nothing],
  ['RootAppleConfiguratorInquiry', Nothing],
  ['RootSignIn', Nothing],
]

type Settings = {
  change?: Partial<ProductDetailProduct>
  known?: Partial<KnownProduct>
  answers?: Parameters<typeof openFakeShop<string>>[0]
}

/** The first product of a kind, as the staff's test cases list them. */
const findProductId = (typeId: string) =>
  sample.testCases.find((testCase) => testCase.typeId === typeId)?.productIds[0] ?? ''

const openProduct = async (typeId: string, { change, known, answers }: Settings = {}) => {
  const id = findProductId(typeId)
  const detail = sample.createDetail(id)
  if (!detail) throw new Error(`The sample shop has no product for "${typeId}"`)
  const shop = openFakeShop<string>({
    'GET 1.2/cart': { body: { items: [] } },
    [`GET 1.2/products/${id}`]: { delay: 500, body: { ...detail, product: { ...detail.product, ...change } } },
    ...answers,
  })
  await renderApp(
    <GlobalSwrConfig>
      <FavoritesProvider>
        <HistoryProvider>
          <NavigationContainer ref={navigation}>
            <Stack.Navigator screenOptions={{ animation: 'none' }}>
              {PAGES.map(([name, page]) => (
                <Stack.Screen key={name} name={name} component={page as ComponentType<object>} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </HistoryProvider>
      </FavoritesProvider>
    </GlobalSwrConfig>,
  )
  await act(async () => navigation.navigate('RootProductDetail', { item: { id, ...known } }))
  return { ...detail.product, ...shop }
}

const press = async (name: string | RegExp, role = 'button') => {
  await fireEvent.press(screen.getByRole(role, { name }))
  await pass(100)
}

const findPriceWithPoints = () => sample.createDetail(findProductId('cena-s-body'))?.product.priceInfo

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(false)
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

it('shows at once what the tile knew, and offers the product when it has arrived', async () => {
  await openProduct('darky', { known: { name: 'Notebook', normalPrice: 44990, sellingState: 'SALEABLE' } })
  expect(screen.getByTestId('testIDProductDetailProductName')).toHaveTextContent('Notebook')
  expect(screen.getByTestId('testIDCompletePrice')).toHaveTextContent(/^44\s990\sKč$/)
  expect(screen.queryByText('Přidat do košíku')).toBeNull()

  await pass(1000)
  expect(screen.getByText('Přidat do košíku')).toBeTruthy()
  expect(screen.getByText('Služby a pojištění')).toBeTruthy()
})

it.each([
  { when: 'works', answer: {}, toasts: [], isShown: true },
  { when: 'fails', answer: { status: 409, body: { message: 'Málo bodů.' } }, toasts: ['Málo bodů.'], isShown: false },
])('names the price that will be paid when the switch to points $when', async ({ answer, toasts, isShown }) => {
  await setLoggedIn(true)
  const { count } = await openProduct('cena-s-body', {
    answers: { 'POST 1.0/cart': { delay: 300 }, 'POST 1.0/cart/price-mode': answer },
  })
  await pass(1000)
  const offer = screen.getByTestId('testIDPurchaseWithPoints')
  await act(async () => {
    void fireEvent.press(offer)
    void fireEvent.press(offer)
  })
  await pass(2000)

  expect(count('POST 1.0/cart')).toBe(1)
  expect(jest.mocked(toast.show).mock.calls.map(([text]) => text)).toEqual(toasts)
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'PreBasketPage',
    params: { showPriceWithPoints: isShown },
  })
})

it('sells for points the configuration that the customer has chosen, and only to a signed-in customer', async () => {
  const change = { priceInfo: findPriceWithPoints() }
  const { id, vanillaData, calls } = await openProduct('sestava', { change, answers: { 'POST 1.0/cart': {} } })
  await pass(1000)
  const [group] = vanillaData?.vanillaGroup ?? []
  const other = group?.items.find(({ preselectedItem }) => !preselectedItem)
  await press(new RegExp(`^${group?.title}`))
  await fireEvent.press(screen.getByText(other?.title ?? ''))

  await fireEvent.press(screen.getByTestId('testIDPurchaseWithPoints'))
  await pass(1000)
  expect(screen.getByText('Pouze pro přihlášené uživatele')).toBeOnTheScreen()

  await setLoggedIn(true)
  await pass(1000)
  await fireEvent.press(screen.getByTestId('testIDPurchaseWithPoints'))
  await pass(1000)
  const orders = calls.filter(({ name }) => name === 'POST 1.0/cart')
  expect(orders).toEqual([{ name: 'POST 1.0/cart', body: [expect.objectContaining({ productId: id })] }])
  expect(JSON.stringify(orders)).toContain(other?.stockItemId)
})

it.each([
  { when: 'before the page', delay: 0, label: 'V košíku' },
  { when: 'too late', delay: 5000, label: 'Přidat do košíku' },
])('leaves a set in the basket as it is until a part is chosen, the basket being read $when', async (basket) => {
  const [group, ...others] = sample.createDetail(findProductId('sestava'))?.product.vanillaData?.vanillaGroup ?? []
  const [part, newPart] = group?.items.filter(({ preselectedItem }) => !preselectedItem) ?? []
  const parts = [part, ...others.map(({ items }) => items[0])]
  const { calls } = await openProduct('sestava', {
    answers: {
      'GET 1.2/cart': {
        delay: basket.delay,
        body: {
          items: [
            {
              product: { id: findProductId('sestava'), vanillaData: { vanillaGroup: [group] } },
              count: 1,
              hooks: parts.map((item) => ({ product: { id: item?.stockItemId }, sellingOption: false, prices: {} })),
            },
          ],
        },
      },
      'POST 1.0/cart': {},
    },
  })
  await pass(1000)
  await act(async () => void fireEvent.press(screen.getByText(basket.label)))
  await pass(30_000)
  const getWrites = () => calls.filter(({ name }) => name === 'POST 1.0/cart').map(({ body }) => body)
  expect(getWrites()).toEqual([[{ productId: findProductId('sestava'), count: 2 }]])

  await act(async () => navigation.goBack())
  expect(screen.getByText(part?.title ?? '')).toBeOnTheScreen()
  await press(new RegExp(`^${group?.title}`))
  await fireEvent.press(screen.getByText(newPart?.title ?? ''))
  expect(screen.getByText('Změnit konfiguraci')).toBeOnTheScreen()
})

it('shows the parts and the price that a set comes with when its line in the basket lists none', async () => {
  const line = { product: { id: findProductId('sestava') }, count: 1 }
  const { vanillaData, actionPrice, normalPrice } = await openProduct('sestava', {
    answers: { 'GET 1.2/cart': { body: { items: [line] } } },
  })
  await pass(1000)
  const part = vanillaData?.vanillaGroup[0]?.items.find(({ preselectedItem }) => preselectedItem)
  expect(screen.getByText('V košíku')).toBeOnTheScreen()
  expect(screen.getByText(part?.title ?? '')).toBeOnTheScreen()
  expect(screen.getAllByTestId('testIDCompletePrice').at(-1)).toHaveTextContent(
    `${getPriceAdvanced({ price: actionPrice || normalPrice })}`,
  )
})

it('stays with the product that could not be added', async () => {
  await openProduct('darky', { answers: { 'POST 1.0/cart': { status: 409 } } })
  await pass(1000)
  await press('Přidat do košíku')
  await pass(1000)
  expect(toast.show).toHaveBeenCalledWith(POPUP.incrementFromCartError, 'SHORT')
  expect(navigation.getCurrentRoute()?.name).toBe('RootProductDetail')
})

it('turns into an inquiry for a configuration built to order, and back for one in stock', async () => {
  const { id, configurationGroup } = await openProduct('konfigurace-na-prani')
  await pass(1000)
  await press(/Klávesnice/)
  await press(/Anglická/, 'radio')
  expect(screen.getByText('Na objednávku')).toBeTruthy()
  expect(screen.getByText('Cena na vyžádání')).toBeTruthy()

  await press('Mám zájem o konfiguraci')
  const { name, params } = navigation.getCurrentRoute() ?? {}
  expect(name).toBe('RootAppleConfiguratorInquiry')
  const { configuration } = params as RootStackParamList['RootAppleConfiguratorInquiry']
  expect(configuration.map(({ groupProducts }) => groupProducts.find(({ selected }) => selected)?.name)).toEqual([
    expect.any(String),
    'Anglická',
  ])

  await act(async () => navigation.goBack())
  await press(/Klávesnice/)
  await press(/Česká/, 'radio')
  expect(screen.getByText('Přidat do košíku')).toBeTruthy()

  // Another product in stock takes the place of this one.
  const another = configurationGroup?.[0]?.groupProducts.find(
    ({ displayStyle, stockItemId }) => displayStyle === 'PRODUCT' && stockItemId !== id,
  )
  await press(/Paměť a úložiště/)
  await press(new RegExp(`^${another?.name}`), 'radio')
  expect(navigation.getRootState()?.routes.map((route) => route.params)).toEqual([
    undefined,
    { item: { id: another?.stockItemId } },
  ])
})

it('asks a guest to sign in before he can watch a product, and leads back to it', async () => {
  const { id } = await openProduct('vyprodany')
  await pass(1000)
  await press('Informovat')
  await press('Přihlásit se')
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'RootSignIn',
    params: { finalAddress: 'RootProductDetail', params: { item: { id } } },
  })
  await act(async () => navigation.goBack())
  expect(screen.queryByText('Pouze pro přihlášené uživatele')).toBeNull()
})

it('leads to the standard price within a second after the end of an offer', async () => {
  const now = Date.now()
  await openProduct('casova-nabidka', {
    change: { saleableFrom: now + MINUTE, saleableTo: now + 2 * MINUTE, linkedProductId: 'standard' },
  })
  await pass(1000)
  expect(screen.getByText(/^Začne za/)).toBeTruthy()
  expect(screen.getByRole('button', { name: 'Již brzy' })).toBeDisabled()

  await pass(MINUTE)
  expect(screen.getByText(/^Končí za/)).toBeTruthy()
  expect(screen.getByRole('button', { name: 'Přidat do košíku' })).toBeEnabled()
  expect(screen.queryByText('Zobrazit za standardní cenu')).toBeNull()

  await pass(MINUTE)
  expect(screen.queryByText(/^Končí za/)).toBeNull()
  expect(screen.getByRole('button', { name: 'Přidat do košíku' })).toBeDisabled()
  await press('Zobrazit za standardní cenu')
  expect(navigation.getCurrentRoute()?.params).toEqual({ item: { id: 'standard' } })
})

it('rests while another page covers it', async () => {
  const { calls } = await openProduct('darky')
  await pass(2000)
  await act(async () => navigation.navigate('RootSignIn'))
  const callsBefore = calls.length
  await pass(10 * MINUTE)
  expect(calls.slice(callsBefore)).toEqual([])
})

it('shows the number of compared products beside the icon and on the button that opens the comparison', async () => {
  const id = findProductId('darky')
  const compared = [{ id: 'another' }]
  await openProduct('darky', {
    answers: {
      'GET 1.0/user/comparison': () => ({ body: compared }),
      [`POST 1.0/user/comparison/${id}`]: () => {
        compared.push({ id })
        return {}
      },
    },
  })
  await pass(1000)
  await press('Porovnat')
  expect(toast.show).toHaveBeenCalledWith('Pro porovnání produktů se musíte nejdříve přihlásit.', 'SHORT')

  await setLoggedIn(true)
  await pass(1000)
  await press('Porovnat')
  await pass(1000)
  expect(screen.getByTestId('testIDCompareButton')).toHaveTextContent('2')
  expect(screen.getByTestId('testIDBottomCompare')).toHaveTextContent('2')
  await setLoggedIn(false)
})
