import '../../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, screen, within } from '@testing-library/react-native'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import { analytics } from '@/platform/services/analytics'
import { useStore } from '@/state/store/useStore'
import { findGoods, openTestShop, orderCart, type Phone, signIn } from '../../../../shop-server/testShop'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { renderApp } from '../../../../tests/render'
import { getAppCartPrice } from '../checkout/useAppCartPrice'
import { Basket } from './Basket'

const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()
const Nothing = () => null

type Answer = Parameters<typeof openFakeShop<string>>[0][string]

const openPage = async (cart: Answer) => {
  jest.useFakeTimers()
  const shop = openFakeShop<string>({
    'GET 1.2/cart': cart,
    'POST 1.0/cart': {},
    'GET 1.0/user/data': { body: { bonusPoints: 5000, canSpendPoints: true } },
  })
  await renderApp(
    <GlobalSwrConfig>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="RootTabNavigator" component={Nothing} />
          <Stack.Screen name="RootBasket" component={Basket} />
          <Stack.Screen name="RootBasketPayAndPlace" component={Nothing} />
        </Stack.Navigator>
      </NavigationContainer>
    </GlobalSwrConfig>,
  )
  await act(async () => navigation.navigate('RootBasket'))
  await pass(500)
  return shop
}

const getButton = (name: string | RegExp) => screen.getByRole('button', { name })
const press = async (name: string | RegExp) => {
  await fireEvent.press(getButton(name))
  await pass()
}

const getEvents = (name: string) =>
  jest.mocked(analytics.logEvent).mock.calls.flatMap(([event, params]) => (event === name ? [params] : []))

beforeEach(async () => {
  jest.clearAllMocks()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

const PRICE = /^-?[\d\s]+Kč(\s\+\s\d+\sb)?$/

/** The crowns and points of all texts such as "1 290 Kč + 232 b" within some parts of the page. */
const addShownPrices = (parts: ReturnType<typeof screen.getAllByTestId>) => {
  const texts = parts.flatMap((part) => within(part).getAllByText(PRICE))
  const prices = texts.map((text) =>
    toText(text)
      .split('+')
      .map((half) => Number(half.replace(/[^\d-]/g, ''))),
  )
  return [0, 1].map((half) => prices.reduce((sum, price) => sum + (price[half] ?? 0), 0))
}
const toText = (element: { children: unknown[] }): string =>
  element.children.map((child) => (typeof child === 'string' ? child : toText(child as never))).join('')

describe('what the basket and the checkout show is what the shop charges', () => {
  const shop = openTestShop()
  const addService = (reducedMode: boolean) => (phone: Phone, stockItemId: string) =>
    phone.send('POST 1.0/cart/selling-option', { body: { sellingOptionId: '205', stockItemId, reducedMode } })
  const addVoucher = (code: string) => (phone: Phone) => phone.send('POST 1.0/cart/discount', { body: { code } })
  const payByPoints = (phone: Phone, stockItemId: string) =>
    phone.send('POST 1.0/cart/price-mode', { body: [{ stockItemId, reducedPrice: true }] })

  it.each([
    { means: 'a voucher', uses: [addVoucher('RYX200')] },
    { means: 'a voucher for more than the goods cost', uses: [addVoucher('SLEVA300')], isCheap: true },
    { means: 'a service and a voucher', uses: [addService(false), addVoucher('RYX200')] },
    { means: 'a service paid by points', uses: [addService(true)] },
    { means: 'goods and a service paid by points', uses: [payByPoints, addService(true)] },
  ])('with $means', async ({ uses, isCheap = false }) => {
    const { phone } = shop.open()
    await signIn(phone)
    const goods = (await findGoods(phone, 'prislusenstvi'))
      .filter(({ priceInfo }) => isCheap || priceInfo.priceWithPoints?.priceInPoints)
      .toSorted((one, other) => one.normalPrice - other.normalPrice)
    const { id = '' } = goods.find(({ normalPrice }) => isCheap || normalPrice > 1500) ?? {}
    await phone.send('POST 1.0/cart', { body: [{ productId: id, count: isCheap ? 1 : 2 }] })
    for (const use of uses) {
      expect((await use(phone, id)).status).toBe(200)
    }
    const { data: cart } = await phone.send('GET 1.2/cart')
    const { order, point, card = null } = await orderCart(phone)
    if (!point) throw new Error('There is no pickup point')

    await openPage({ body: cart })
    const saved = cart.items?.find(({ discount }) => discount)?.discount?.nominalValue ?? 0
    const [rowCrowns = 0, rowPoints] = addShownPrices(screen.getAllByTestId('testIDItemInBasket'))
    const [crowns = 0, points] = addShownPrices([screen.getByTestId('testIDBasketTotal')])
    expect([crowns, points]).toEqual([rowCrowns - saved, rowPoints])
    const charged = Math.round(order.price ?? 0)
    expect(points).toBe(order.priceInPoints)
    expect(crowns + point.price.priceInclVat + (card?.price ?? 0)).toBe(charged)
    expect(getAppCartPrice(cart, { kind: 'pickupPoint', data: point }, card)).toBe(charged)
  })
})

const createLine = (id: string, price: number, more?: object) => ({
  product: { id, name: id, normalPrice: price, sellingState: 'SALEABLE', availability: 'skladem' },
  count: 1,
  prices: { totalPrice: { priceInMoneyInclVat: price } },
  salableWithinMobileApp: true,
  ...more,
})
const createCart = (items: object[], total = 0, more?: object) => ({
  items,
  summaryPriceIncludingDiscount: { priceInMoney: { priceInclVat: total, currency: { code: 'CZK' } }, priceInPoints: 0 },
  ...more,
})
const LAMP = createLine('Lampa', 500)
const VOUCHER = createLine('Poukaz', -200, { discount: { title: 'Sleva', nominalValue: 200 } })

it.each<{ answer: Answer; text: string }>([
  { answer: { delay: 10_000 }, text: 'Načítání...' },
  { answer: { status: 500 }, text: 'Něco se pokazilo...' },
  { answer: { body: createCart([]) }, text: 'Začněte nakupovat' },
  { answer: { body: {} }, text: 'Začněte nakupovat' },
  { answer: { body: createCart([VOUCHER]) }, text: 'Celkem ušetříte' },
])('shows "$text", and none of the other notices', async ({ answer, text }) => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await openPage(answer)
  await pass(1500)
  const texts = ['Načítání...', 'Něco se pokazilo...', 'Začněte nakupovat', 'Celkem ušetříte']
  expect(texts.filter((known) => screen.queryAllByText(known).length > 0)).toEqual([text])
  await pass(10_000)
})

it('shows a press at once, but opens the checkout only when the shop has answered', async () => {
  await openPage({ body: createCart([LAMP, VOUCHER], 300) })
  await press(/^Přidat kus/)
  expect(screen.getByTestId('testIDProductCount')).toHaveTextContent('2')
  expect(getButton('Pokračovat')).toBeDisabled()
  expect(screen.getByTestId('testIDBasketTotal')).toHaveTextContent(/^Celkem$/)

  await pass(1500)
  expect(screen.getByTestId('testIDBasketTotal')).toHaveTextContent(/300\sKč/)
  // The opened basket, the press, and what the shop has made of it.
  expect(getEvents('view_cart')).toHaveLength(3)
  await press('Pokračovat')
  expect(navigation.getCurrentRoute()?.name).toBe('RootBasketPayAndPlace')
  const items = [LAMP, VOUCHER].map(({ product: { id } }) => expect.objectContaining({ item_id: id, quantity: 1 }))
  expect(getEvents('begin_checkout')).toEqual([{ value: 300, currency: 'CZK', items }])
})

it('is empty once the last product is removed, and the analytics event still names that product', async () => {
  let cart = createCart([LAMP, VOUCHER], 300)
  await openPage(() => ({ body: cart }))
  cart = createCart([])
  await press('Odebrat z košíku: Lampa')
  expect(screen.queryByText('Lampa')).toBeNull()
  expect(screen.queryByText('Celkem ušetříte')).toBeNull()
  expect(getEvents('remove_from_cart')).toMatchObject([{ value: 300, items: [{ item_id: 'Lampa' }, {}] }])
  await pass(1500)
  expect(screen.getByRole('button', { name: 'Začněte nakupovat' })).toBeOnTheScreen()
})

it.each([
  { what: 'goods for the web only', line: { salableWithinMobileApp: false }, way: 'Odebrat z košíku' },
  { what: 'an offer that has ended', line: { timeLimitedOfferInvalid: true }, way: 'Odebrat z košíku: Stan' },
  {
    what: 'an offer that can be exchanged',
    line: { timeLimitedOfferInvalid: true, product: { ...createLine('Stan', 900).product, linkedProductId: 'Stan 2' } },
    way: 'Vyměnit produkt',
  },
])('cannot be ordered with $what, and offers the way out', async ({ line, way }) => {
  const shop = await openPage({ body: createCart([LAMP, createLine('Stan', 900, line)], 1400) })
  expect(getButton('Pokračovat')).toBeDisabled()
  await press(way)
  await pass(1500)
  expect(shop.calls.find(({ name }) => name === 'POST 1.0/cart')?.body).toContainEqual({ productId: 'Stan', count: 0 })
})

it.each([
  { sellingState: 'SALEABLE', isGone: false },
  { sellingState: 'SOLD_OUT', isGone: true },
  { sellingState: 'ENDED', isGone: true },
])('offers other goods in place of an offer only when it is gone: $sellingState', async ({ sellingState, isGone }) => {
  const product = { ...LAMP.product, sellingState, linkedProductId: 'Lampa 2' }
  await openPage({ body: createCart([{ ...LAMP, product }], 500) })
  expect(screen.queryAllByRole('button', { name: 'Vyměnit produkt' })).toHaveLength(isGone ? 1 : 0)
  expect(screen.queryAllByRole('button', { name: /^Přidat kus/ })).toHaveLength(isGone ? 0 : 1)
})

it('asks the shop to hold the goods again when their time is over', async () => {
  let blockedUntil = Date.now() + 65_000
  await openPage(() => ({ body: createCart([LAMP], 500, { blockedUntil }) }))
  expect(screen.getByText(/^Rezervace končí za 1m:\s0\ds$/)).toBeOnTheScreen()
  expect(screen.getAllByText(PRICE)).toHaveLength(2)
  await pass(65_000)
  // Only the total stays.
  expect(screen.getAllByText(PRICE)).toHaveLength(1)
  expect(getButton('Pokračovat')).toBeDisabled()

  blockedUntil = Date.now() + 600_000
  await press('Obnovit rezervaci')
  expect(getButton('Obnovit rezervaci')).toBeBusy()
  await pass(1500)
  expect(screen.getByText(/^Rezervace končí za 9m/)).toBeOnTheScreen()
  expect(getButton('Pokračovat')).toBeEnabled()
})

it('lets a renewed basket be ordered whose reservation had no end when the shop called it over', async () => {
  await openPage({ body: createCart([LAMP], 500) })
  await act(async () => useStore.getState().cart.loseReservation(null))
  expect(getButton('Pokračovat')).toBeDisabled()
  await press('Obnovit rezervaci')
  await pass(1500)
  expect(getButton('Pokračovat')).toBeEnabled()
})
