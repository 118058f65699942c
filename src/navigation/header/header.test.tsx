import '../../../tests/openNavigation'
import { CommonActions } from '@react-navigation/native'
import { screen, userEvent } from '@testing-library/react-native'
import { toast } from '@/platform/dialogs/toast'
import { analytics } from '@/platform/services/analytics'
import { useStore } from '@/state/store/useStore'
import { pass, setLoggedIn } from '../../../tests/fakeShop'
import { getOpenPages, go, openNavigation } from '../../../tests/openNavigation'
import { navigationRef } from '../openNestedRoute'
import type { RootStackParamList } from '../routes'

const open = <Name extends keyof RootStackParamList>(name: Name, params: RootStackParamList[Name]) =>
  go(() => navigationRef.dispatch(CommonActions.navigate(name, params)))
type Button = ReturnType<typeof screen.getByRole>
const press = async (button: Button, milliseconds?: number) => {
  await userEvent.press(button)
  await pass(milliseconds)
}
const getButton = (name: string) => screen.getByRole('button', { name })
const pressButton = (name: string) => press(getButton(name))
const shownToasts = () => jest.mocked(toast.show).mock.calls.map(([text]) => text)

const expectLoggedFailure = () => jest.spyOn(console, 'error').mockImplementationOnce(() => {})

const LINE = (id: string, count: number) => ({
  product: { id, name: id, normalPrice: 100, actionPrice: 90 },
  count,
  timeLimitedOfferInvalid: false,
})
const BASKET = {
  items: [LINE('konvice', 3), LINE('mixer', 1)],
  summaryPriceIncludingDiscount: { priceInMoney: { priceInclVat: 360, currency: { code: 'CZK' } } },
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  await setLoggedIn(false)
})
afterEach(() => jest.useRealTimers())

test('a guest is greeted, a customer sees the logo and what waits for attention', async () => {
  const unread = [1, 2].map((id) => ({ id: `${id}`, group: 'ORDER', read: false }))
  await openNavigation({
    'GET 1.2/cart': { body: BASKET },
    'GET 1.0/notifications/web': { body: { items: [...unread, { id: '3', group: 'NEWS', read: false }] } },
  })
  expect(screen.getByText('přihlásit se?')).toBeTruthy()
  expect(screen.getByRole('button', { name: /^Košík/ })).toHaveTextContent('4')

  await setLoggedIn(true)
  await pass()
  expect(screen.queryByText('přihlásit se?')).toBeNull()
  expect(screen.getByTestId('testIDHeaderLOGO')).toBeTruthy()
  expect(screen.getByRole('button', { name: /^Oznámení/ })).toHaveTextContent('2')
})

test.each([
  { page: 'RootProductDetail', params: { item: { id: '5' } }, target: 'RootProductDetail' },
  { page: 'UserSignIn', params: undefined, target: 'UserRyx' },
] as const)('a guest who wants the favourites on $page goes on to $target after signing in', async (given) => {
  await openNavigation()
  await open(given.page, given.params)
  await pressButton('Oblíbené')
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'RootSignIn',
    params: { finalAddress: given.target, ...(given.params && { params: given.params }) },
  })
})

const SALE = { stickerSemanticUrl: 'akce' }
test.each([
  { page: 'CategorySalesProductsList', params: { ...SALE, id: '1', name: 'Letní výprodej' }, title: 'Letní výprodej' },
  { page: 'CategorySalesProductsList', params: { ...SALE, id: '1' }, title: 'Kategorie' },
  { page: 'CategorySalesProductsList', params: SALE, title: 'Přehled kategorií' },
  {
    page: 'RootProductDetailRecommended',
    params: { productId: '1', group: { name: 'Brašny', groupId: null, type: 'RELATED' } },
    title: 'Brašny',
  },
  { page: 'RootMagDiscussions', params: { id: '1' }, title: 'Diskuze' },
] as const)('$page opened with $params is called "$title"', async ({ page, params, title }) => {
  await openNavigation()
  await open(page, params)
  expect(screen.getByRole('heading', { name: title })).toBeTruthy()
})

test('what a header cannot draw is left out', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await setLoggedIn(true)
  await openNavigation()
  await go(() => navigationRef.dispatch(CommonActions.navigate('ReviewUpdate')))
  expect(screen.getByRole('heading', { name: 'Editace recenze' })).toBeTruthy()
  expect(getButton('Zpět')).toBeTruthy()
  jest.mocked(console.error).mockRestore()
})

test('the basket takes the place of the page between product and basket', async () => {
  await openNavigation()
  await open('PreBasketPage', { id: '1', name: 'Konvice', normalPrice: 990 })
  await press(screen.getByRole('button', { name: /^Košík/ }))
  expect(getOpenPages()).toBe('Tabs(HomeTab(Home)) RootBasket')
})

describe('emptying the basket', () => {
  const empty = async (answer: { delay: number; status?: number; body?: unknown }) => {
    let basket: object = BASKET
    const clear = () => {
      if (!answer.status) basket = { items: [] }
      return answer
    }
    const shop = await openNavigation({ 'GET 1.2/cart': () => ({ body: basket }), 'POST 1.0/cart/clear': clear })
    await open('RootBasket', undefined)
    useStore.getState().orderNote.setData('A1', 'Zvoňte')
    await pressButton('Vysypat košík')
    const confirm = screen.getByTestId('testIDClearAllButtonConfirm')
    await userEvent.press(confirm)
    await press(confirm, 4000)
    return shop
  }

  test('asks first, empties it once and reports each line as one piece', async () => {
    const shop = await empty({ delay: 500 })
    expect(shop.count('POST 1.0/cart/clear')).toBe(1)
    expect(screen.queryByTestId('testIDClearAllIcon')).toBeNull()
    expect(useStore.getState().orderNote.data).toMatchObject({ customerCode: '', note: '' })
    expect(jest.mocked(analytics.logEvent).mock.calls.at(-1)).toMatchObject([
      'remove_from_cart',
      {
        value: 360,
        currency: 'CZK',
        items: [
          { item_id: 'konvice', quantity: 1 },
          { item_id: 'mixer', quantity: 1 },
        ],
      },
    ])
  })

  test('keeps the question open when the shop refuses', async () => {
    expectLoggedFailure()
    await empty({ delay: 500, status: 422, body: { message: 'Košík je zamčený.' } })
    expect(shownToasts()).toEqual(['Košík je zamčený.'])
    expect(screen.getByText('Opravdu chcete vysypat celý obsah košíku?')).toBeTruthy()
  })
})

test('two quick presses remove an address once and leave one page', async () => {
  await setLoggedIn(true)
  const shop = await openNavigation({ 'DELETE 1.0/user/deliveryAddresses': { delay: 500 } })
  await open('DeliveryAddress', undefined)
  const address = {
    id: 'a1',
    addressee: 'Jana Nováková',
    street: 'Dlouhá 1',
    city: 'Praha',
    zipCode: '11000',
    countryId: '0',
    telephone: null,
    email: null,
    fax: null,
    complementaryNote: null,
    isBillingAddress: false,
  }
  await open('UpdateDeliveryAddress', { address })
  const bin = getButton('Odebrat adresu')
  await userEvent.press(bin)
  await press(bin, 1000)

  expect(shop.calls.filter(({ name }) => name.startsWith('DELETE'))).toMatchObject([{ body: ['a1'] }])
  expect(getOpenPages()).toBe('Tabs(UserTab(DeliveryAddress))')
})

test.each([
  { answer: {}, page: 'Reviews', toasts: [] },
  { answer: { status: 500 }, page: 'ReviewUpdate', toasts: ['Odebrání recenze selhalo.'] },
])('a review whose removal is answered by $answer leads to $page', async ({ answer, page, toasts }) => {
  if ('status' in answer) expectLoggedFailure()
  await setLoggedIn(true)
  await openNavigation({ 'GET 1.0/review/r1': { body: { id: 'r1' } }, 'DELETE 1.0/review/r1': answer })
  await open('ReviewUpdate', { reviewId: 'r1' })
  await pressButton('Smazat recenzi')
  await press(getButton('Smazat'), 4000)
  expect(navigationRef.getCurrentRoute()?.name).toBe(page)
  expect(shownToasts()).toEqual(toasts)
})
