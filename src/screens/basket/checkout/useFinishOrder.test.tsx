import '../../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { clearCartCache } from '@/api/responseCaches'
import { AddressProvider } from '@/data/AddressProvider'
import { GlobalSwrConfig } from '@/data/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import { toast } from '@/platform/dialogs/toast'
import { useLocalCart } from '@/shop/cart/useLocalCart'
import { useStore } from '@/state/store/useStore'
import { ColorThemeProvider } from '@/theme/ColorThemeProvider'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { useFinishOrder } from './useFinishOrder'

const SECOND = 1000
const SEND = 'POST 1.1/order/send'
const PAY_TYPES = 'POST 1.0/order/deliverytypes/3/paytypes'
const PAYMENT = { id: 'PT.1', paymentCode: '1', name: 'Dobírkou' }
const ADDRESS = {
  id: 'a1',
  isBillingAddress: true,
  street: 'Dlouhá 1',
  city: 'Praha',
  zipCode: '11000',
  countryId: '0',
}
const CONTACT = { email: 'jana@example.com', fax: null, complementaryNote: null, telephone: '+420601000000' }
const ANSWER = { externalPaymentUrl: null, order: { orderId: 'o1', orderNumber: '1', orderRows: [] } }

const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()
const Nothing = () => null

let page: { finish: ReturnType<typeof useFinishOrder>; cart: ReturnType<typeof useLocalCart> }
const Checkout = () => {
  const finish = useFinishOrder()
  const cart = useLocalCart()
  page = { finish, cart }
  return null
}

type Sending = { isPlaced: boolean; delay?: number; status?: number; body?: unknown }

/** A shop that empties the basket with the order, whatever becomes of its answer. */
const openCheckout = async (sendings: Sending[], cartAnswer = {}, paymentPrice = 0) => {
  let count = 2
  const shop = openFakeShop<string>({
    'GET 1.2/cart': () => ({
      body: {
        items: count ? [{ product: { id: 'phone' }, count, prices: { totalPrice: { priceInMoneyInclVat: 100 } } }] : [],
      },
    }),
    'POST 1.0/cart': () => cartAnswer,
    'GET 1.0/user/data': { body: { firstName: 'Jana', lastName: 'Nová', deliveryAddress: { ...ADDRESS, ...CONTACT } } },
    'GET 1.0/user/deliveryAddresses': { body: { items: [] } },
    [PAY_TYPES]: () => ({ body: [{ ...PAYMENT, price: paymentPrice }] }),
    [SEND]: () => {
      const { isPlaced, ...answer } = sendings.shift() ?? { isPlaced: false, status: 500 }
      if (isPlaced) count = 0
      return answer
    },
  })
  useStore.setState(({ payTypes }) => ({
    selectedDelivery: { kind: 'delivery', data: { id: 3, name: 'Kurýr', price: 99, time: 'zítra' } },
    payTypes: { ...payTypes, selectedPayType: PAYMENT },
  }))
  await render(
    <ColorThemeProvider defaultTheme="LIGHT">
      <GlobalSwrConfig>
        <AddressProvider>
          <NavigationContainer ref={navigation}>
            <Stack.Navigator screenOptions={{ animation: 'none' }}>
              <Stack.Screen name="RootBasketPayAndPlace" component={Checkout} />
              <Stack.Screen name="RootThankYou" component={Nothing} />
            </Stack.Navigator>
          </NavigationContainer>
        </AddressProvider>
      </GlobalSwrConfig>
    </ColorThemeProvider>,
  )
  await pass(3 * SECOND)
  return { countOrders: () => shop.count(SEND) }
}

const press = async (seconds: number) => {
  await act(async () => {
    void page.finish.finishOrder()
    void page.finish.finishOrder()
  })
  await pass(seconds * SECOND)
}
const getToasts = () => jest.mocked(toast.show).mock.calls.map(([text]) => text)
const isUnanswered = () => useStore.getState().orderNote.isUnanswered

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  clearCartCache()
  useStore.setState(useStore.getInitialState(), true)
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('sends one order for two presses, forgets what was for it alone, and says thanks', async () => {
  const { countOrders } = await openCheckout([{ isPlaced: true, delay: 2 * SECOND, body: ANSWER }])
  useStore.getState().orderNote.setData('A1', 'Zvoňte')
  await press(1)
  expect(page.finish.isFinishingOrder).toBe(true)
  await pass(5 * SECOND)

  expect(countOrders()).toBe(1)
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'RootThankYou', params: { order: { number: '1' } } })
  expect(useStore.getState()).toMatchObject({
    orderNote: { data: { customerCode: '', note: '' }, isUnanswered: false },
    selectedDelivery: { kind: 'delivery' },
  })
})

const SILENCE = 1000 * SECOND
it.each([
  { when: 'stays silent after it', sending: { delay: SILENCE }, text: 'Chyba připojení' },
  { when: 'answers too late', sending: { delay: 35 * SECOND, body: ANSWER }, text: 'Chyba připojení' },
  { when: 'breaks down after it', sending: { status: 502 }, text: 'Invalidní požadavek na získání dat.' },
  { when: 'answers nothing', sending: {}, text: 'Chyba při spojení' },
  { when: 'answers nonsense', sending: { body: { order: null } }, text: 'Chyba při spojení' },
])('never sends a second order when the shop has placed the first and $when', async ({ sending, text }) => {
  const { countOrders } = await openCheckout([{ isPlaced: true, ...sending }])
  await press(40)
  expect(getToasts()).toEqual([text])
  expect(isUnanswered()).toBe(true)
  expect(page.cart.cartRead.data?.items).toEqual([])

  await press(5)
  expect(countOrders()).toBe(1)
  expect(isUnanswered()).toBe(true)
})

it('draws no conclusion from a basket that the customer has emptied', async () => {
  await openCheckout([{ isPlaced: false, status: 502 }])
  await press(5)
  expect(isUnanswered()).toBe(true)
  // Other changes of the order leave the question open.
  await act(async () => useStore.getState().orderNote.setData('', 'Zvoňte'))
  expect(isUnanswered()).toBe(true)
  await act(async () => void page.cart.remove('phone'))
  await pass(1.1 * SECOND)
  expect(isUnanswered()).toBe(false)
})

it('waits for the answer to the first order instead of sending another while the shop is still placing it', async () => {
  const { countOrders } = await openCheckout([{ isPlaced: false, delay: 45 * SECOND, body: ANSWER }])
  await press(35)
  expect(getToasts()).toEqual(['Chyba připojení'])

  await press(15)
  expect(countOrders()).toBe(1)
  expect(navigation.getCurrentRoute()?.name).toBe('RootThankYou')
})

it('sends anew when the first order has not been answered for minutes and the basket is still full', async () => {
  const { countOrders } = await openCheckout([
    { isPlaced: false, delay: SILENCE },
    { isPlaced: true, body: ANSWER },
  ])
  await press(130)
  await press(5)
  expect(countOrders()).toBe(2)
})

it('does not order for another price than the customer has seen', async () => {
  const { countOrders } = await openCheckout([{ isPlaced: true, body: ANSWER }], {}, 39)
  await press(5)
  expect(getToasts()).toEqual(['Obsah nebo cena objednávky se mezitím změnily. Zkontrolujte je prosím.'])
  expect(countOrders()).toBe(0)

  await press(5)
  expect(countOrders()).toBe(1)
})

it('keeps all choices when the shop refuses, and sends again', async () => {
  const refusal = { isPlaced: false, status: 409, body: { code: 1026 } }
  const { countOrders } = await openCheckout([refusal, { isPlaced: true, body: ANSWER }])
  useStore.getState().orderNote.setData('A1', 'Zvoňte')
  await press(5)
  expect(getToasts()).toEqual(['Kombinace dopravy a platby není možná.'])
  expect(useStore.getState().orderNote).toMatchObject({ data: { customerCode: 'A1' }, isUnanswered: false })
  expect(page.finish.isFinishingOrder).toBe(false)

  await press(5)
  expect(countOrders()).toBe(2)
  expect(navigation.getCurrentRoute()?.name).toBe('RootThankYou')
})

it('does not order while the shop lacks a change of the basket', async () => {
  const { countOrders } = await openCheckout([], { status: 409, body: { code: 1007 } })
  await act(async () => void page.cart.increment('phone'))
  await press(5)
  expect(getToasts()).toEqual(['Nedostatečné množství volných kusů produktu.'])
  expect(countOrders()).toBe(0)
})
