import '../../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import type { PickupPoint } from '@/api/records/delivery'
import type { SendOrderResponse } from '@/api/records/order'
import { resumeThanks, useSentOrder } from '@/app/sentOrder'
import { AddressProvider, useAddressAction, useAddressState } from '@/data/AddressProvider'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import { navigationRef } from '@/navigation/openNestedRoute'
import type { RootStackParamList } from '@/navigation/routes'
import { alert } from '@/platform/dialogs/alert'
import { toast } from '@/platform/dialogs/toast'
import { analytics } from '@/platform/services/analytics'
import { cartWriter } from '@/shop/cart/cartWriter'
import { PAY } from '@/state/delivery/shipping'
import { getOrderOwner, getOrderSession } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'
import { ColorThemeProvider } from '@/theme/ColorThemeProvider'
import { openFakeShop, pass, reconnect, setLoggedIn } from '../../../../tests/fakeShop'
import { useLocalCart } from '../cart/useLocalCart'
import { useFreshChoices } from '../checkout/freshChoices'
import { finishOrder } from './order'

jest.mock('@/platform/dialogs/alert', () => ({ alert: jest.fn(), AlertHost: () => null }))
jest.mock('@/navigation/openNestedRoute', () => ({ navigationRef: { navigate: jest.fn() } }))

const SECOND = 1000
const SEND = 'POST 1.1/order/send'
const BASKET = 'GET 1.2/cart'
const DELIVERIES = 'POST 1.1/order/deliverytypes'
const PAYMENTS = 'POST 1.0/order/deliverytypes/3/paytypes'
const CASH = { id: PAY.cashDelivery.id, paymentCode: '1', name: 'Dobírkou', price: 0 }
const CARD = { id: PAY.creditCard.id, paymentCode: '18', name: 'Kartou', price: 0 }
const COURIER = { id: 3, name: 'Kurýr', price: 99, time: 'zítra' }
const ADDRESS = {
  id: 'a1',
  isBillingAddress: true,
  street: 'Dlouhá 1',
  city: 'Praha',
  zipCode: '11000',
  countryId: '0',
}
const CONTACT = { email: 'jana@example.com', fax: null, complementaryNote: null, telephone: '+420601000000' }
const GATEWAY = 'https://bank/1'

const { getState } = useStore
const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()
const Nothing = () => null
const openLink = jest.fn(async () => {})

let press: () => Promise<void>
let cart: ReturnType<typeof useLocalCart>
let addAddress: ReturnType<typeof useAddressAction>['addDelAddress']
const Checkout = () => {
  const { activeOrderAddress: address } = useAddressState()
  cart = useLocalCart()
  addAddress = useAddressAction().addDelAddress
  useSentOrder()
  useFreshChoices()
  press = () => finishOrder({ address, openLink, openThanks: (params) => navigation.navigate('RootThankYou', params) })
  return null
}

type Sending = { isPlaced?: boolean; placedAfter?: number; delay?: number; status?: number; body?: unknown }

const ANSWER: SendOrderResponse = {
  externalPaymentUrl: null,
  order: { orderId: 'o1', orderNumber: '1', orderRows: [] } as unknown as SendOrderResponse['order'],
}

const createLines = (count: number, price = 200.5) => [
  { product: { id: 'phone' }, count, prices: { totalPrice: { priceInMoneyInclVat: price } } },
  { product: { id: 'case' }, count: 1 },
]

/** A shop that empties the basket with the order, whatever becomes of its answer. */
const openCheckout = async (...sendings: Sending[]) => {
  const state = {
    count: 2,
    courier: COURIER,
    payment: CASH,
    cartAnswer: {},
    orders: [] as object[],
    orderPrice: 300,
    isListed: true,
    isForgotten: false,
  }
  const place = () => {
    state.count = 0
    const paymentUrl = getState().sentOrder.record?.payTypeId === CARD.id ? GATEWAY : null
    state.orders = [{ ...ANSWER.order, orderDate: Date.now(), price: state.orderPrice, paymentUrl }]
  }
  const answers: Parameters<typeof openFakeShop<string>>[0] = {
    [BASKET]: () => ({
      ...(state.isForgotten && { setCookies: ['JSESSIONID=C3'] }),
      body: { items: state.count && !state.isForgotten ? createLines(state.count) : [] },
    }),
    'POST 1.0/cart': () => state.cartAnswer,
    'POST 1.0/cart/clear': () => {
      state.count = 0
      return {}
    },
    'POST 1.0/user/login': { setCookies: ['JSESSIONID=B2'] },
    'GET 1.0/user/data': () =>
      state.isForgotten
        ? { status: 401 }
        : { body: { firstName: 'Jana', lastName: 'Nová', deliveryAddress: { ...ADDRESS, ...CONTACT } } },
    'GET 1.0/user/deliveryAddresses': { body: { items: [] } },
    'GET 1.1/user/orders?page=1&pageSize=15&': () => (state.isListed ? { body: { items: state.orders } } : 'OFFLINE'),
    [DELIVERIES]: () => ({
      body: { subDeliveryGroups: [{ regionCode: 'CR', subDeliveryTypes: [state.courier] }] },
    }),
    [PAYMENTS]: () => ({ body: [state.payment, CARD] }),
    [SEND]: () => {
      const { isPlaced = false, placedAfter, ...answer } = sendings.shift() ?? { status: 500 }
      if (isPlaced) place()
      if (placedAfter) setTimeout(place, placedAfter)
      return answer
    },
  }
  const shop = openFakeShop(answers)
  useStore.setState(({ payTypes }) => ({
    selectedDelivery: { kind: 'delivery', data: COURIER },
    payTypes: { ...payTypes, selectedPayType: CASH },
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
  // The queue of basket writes is shared by all tests, and an earlier test may have left it with a failed reading.
  void cartWriter.write(({ getRecord }) => getRecord({ isNew: true }))
  await pass(3 * SECOND)
  return {
    state,
    answers,
    shop,
    countOrders: () => shop.count(SEND),
    countChanges: () => shop.count('POST 1.0/cart'),
  }
}

const finish = async (seconds: number) => {
  await act(async () => {
    void press()
    void press()
  })
  await pass(seconds * SECOND)
}
const getToasts = () => jest.mocked(toast.show).mock.calls.map(([text]) => text)
const getAlerts = () => jest.mocked(alert).mock.calls.map(([title]) => title)
/** The orders that were counted as sold, each as its number and price. */
const getSales = () =>
  jest
    .mocked(analytics.logEvent)
    .mock.calls.flatMap(([name, params]) => (name === 'purchase' ? [Object.values({ ...params })] : []))
const getRoute = () => navigation.getCurrentRoute()?.name
const getRecord = () => getState().sentOrder.record

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  useStore.setState(useStore.getInitialState(), true)
  useStore.setState((state) => {
    state.auth.cookies = { JSESSIONID: 'A1' }
  })
  await setLoggedIn(true)
})
afterEach(async () => {
  // A call that still waits for its answer would hold up the next test.
  await pass(200 * SECOND)
  jest.useRealTimers()
})

it('sends one order for two presses, clears its note, and opens the thank-you page', async () => {
  const { countOrders } = await openCheckout({ isPlaced: true, delay: 45 * SECOND, body: ANSWER })
  getState().orderNote.setData('A1', 'Zvoňte')
  await finish(50)

  expect(countOrders()).toBe(1)
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'RootThankYou', params: { order: { number: '1' } } })
  expect(getState()).toMatchObject({
    orderNote: { data: { customerCode: '', note: '' } },
    selectedDelivery: { kind: 'delivery' },
  })
  expect(getToasts()).toEqual([])
  expect(getSales()).toEqual([['1', 'CZK', 300]])
})

it.each([
  { when: 'stays silent after it', sending: { delay: 1000 * SECOND }, text: 'Chyba připojení' },
  { when: 'breaks down after it', sending: { status: 502 }, text: 'Invalidní požadavek na získání dat.' },
  { when: 'answers nothing', sending: {}, text: 'Chyba při spojení' },
  { when: 'answers nonsense', sending: { body: { order: null } }, text: 'Chyba při spojení' },
  {
    when: 'does not know it itself',
    sending: { status: 409, body: { code: 1030 } },
    text: 'Nastala neočekávaná chyba.',
  },
  { when: 'charges otherwise', sending: { status: 502 }, text: 'Invalidní požadavek na získání dat.', price: 320 },
])('tells that the order exists when the shop has placed it and $when', async ({ sending, text, price = 300 }) => {
  const { state, countOrders } = await openCheckout({ isPlaced: true, ...sending })
  state.orderPrice = price
  await finish(125)
  expect(getToasts()).toEqual([text])
  expect(getAlerts()).toEqual(['Vaši objednávku máme'])

  await finish(5)
  expect(countOrders()).toBe(1)
  expect(getSales()).toEqual([['1', 'CZK', price]])
})

it.each([
  { refused: 'the combination', sending: { status: 500, body: { code: 1026 } }, readings: 2 },
  { refused: 'the goods', sending: { status: 409, body: { code: 1041 } }, readings: 1 },
])('keeps all choices when the shop refuses $refused, and sends again at once', async ({ sending, readings }) => {
  const { countOrders, shop } = await openCheckout(sending, { isPlaced: true, body: ANSWER })
  getState().orderNote.setData('A1', 'Zvoňte')
  const before = shop.count(DELIVERIES)
  await finish(3)
  expect(getToasts()).toHaveLength(1)
  expect(getState().orderNote.data.customerCode).toBe('A1')
  expect(getRecord()).toBeNull()
  expect(shop.count(DELIVERIES) - before).toBe(readings)

  await finish(3)
  expect(countOrders()).toBe(2)
  expect(getRoute()).toBe('RootThankYou')
})

it('keeps no record of an order that was refused because the session had ended', async () => {
  await openCheckout({ status: 401 })
  await finish(3)
  expect(getState().auth.isLoggedIn).toBe(false)
  expect(getToasts()).toEqual(['Byli jste automaticky odhlášeni.'])
  expect(getRecord()).toBeNull()
})

it('does not call the basket empty when the shop has forgotten the session', async () => {
  const { state, countOrders } = await openCheckout()
  state.isForgotten = true
  await finish(5)
  expect(getToasts()).toEqual(['Byli jste automaticky odhlášeni.'])
  expect(countOrders()).toBe(0)
})

describe('an order without an answer', () => {
  it('is finished by the next press, with the payment that it was sent with', async () => {
    const { state, countOrders } = await openCheckout({ placedAfter: 20 * SECOND, status: 502 })
    // The shop rounds each line.
    state.orderPrice = 301
    useStore.setState(({ payTypes }) => ({ payTypes: { ...payTypes, selectedPayType: CARD } }))
    await finish(3)
    useStore.setState(({ payTypes }) => ({ payTypes: { ...payTypes, selectedPayType: CASH } }))
    await finish(30)

    expect(countOrders()).toBe(1)
    expect(openLink.mock.calls).toEqual([[GATEWAY]])
    expect(getToasts().at(-1)).toMatch(/^Vaši první objednávku jsme přijali tak, jak jste ji odeslali/)
    expect(getRoute()).toBe('RootThankYou')
    expect(getAlerts()).toEqual([])
    expect(getSales()).toEqual([['1', 'CZK', 301]])
  })

  it.each([
    { how: 'by hand', empty: () => cart.remove('phone') },
    { how: 'by another device', empty: () => cart.cartRead.mutate() },
  ])('keeps the next one waiting for two minutes, even if the basket was emptied $how', async ({ how, empty }) => {
    const { state, countOrders } = await openCheckout({ status: 502 }, { isPlaced: true, body: ANSWER })
    await finish(3)
    if (how === 'by another device') state.count = 0
    await act(async () => void empty())
    await pass(2 * SECOND)
    state.count = 2
    await act(async () => void cart.cartRead.mutate())
    await pass(SECOND)
    expect(getAlerts()).toEqual([])

    await finish(105)
    expect(countOrders()).toBe(1)
    await pass(15 * SECOND)
    expect(countOrders()).toBe(2)
    expect(getRoute()).toBe('RootThankYou')
  })

  it('is looked for again when the list of orders could not be read', async () => {
    const { state } = await openCheckout({ isPlaced: true, status: 502 })
    state.isListed = false
    await finish(20)
    expect(getAlerts()).toEqual([])
    state.isListed = true
    await pass(60 * SECOND)
    expect(getAlerts()).toEqual(['Vaši objednávku máme'])
  })

  it('can include goods that are added now: the customer is told so once, and the change is sent at once', async () => {
    const { countChanges } = await openCheckout({ status: 502 })
    await finish(3)
    jest.mocked(toast.show).mockClear()
    for (const changes of [1, 2]) {
      await act(async () => void cart.increment('phone'))
      await pass(2 * SECOND)
      expect(countChanges()).toBe(changes)
    }
    expect(getToasts()).toEqual([expect.stringMatching(/^Přidané zboží se může stát součástí objednávky/)])
  })

  it('is found although it includes goods that were added while it was being sent', async () => {
    const { state, countOrders } = await openCheckout({ placedAfter: 20 * SECOND, delay: 5 * SECOND, status: 502 })
    await finish(3)
    await act(async () => void cart.increment('phone'))
    Object.assign(state, { count: 3, orderPrice: 399 })
    await pass(3 * SECOND)
    expect(getToasts()).toContainEqual(expect.stringMatching(/^Přidané zboží se může stát součástí objednávky/))
    await finish(30)
    expect(countOrders()).toBe(1)
    expect(getToasts().at(-1)).toBe('Vaši první objednávku jsme přijali i s pozdějšími změnami košíku.')
    expect(getRoute()).toBe('RootThankYou')
  })

  it('of a guest is reported at his next press, because his basket has become empty', async () => {
    await setLoggedIn(false)
    const { state } = await openCheckout({ status: 502 })
    await act(async () => void addAddress({ ...ADDRESS, ...CONTACT, id: null, addressee: 'Jana Nová' }))
    await finish(3)
    state.count = 0
    jest.mocked(toast.show).mockClear()
    await finish(10)
    expect(getToasts()).toEqual(['Ověřujeme, zda jsme přijali vaši předchozí objednávku.'])
    expect(getAlerts()).toEqual(['Vaši objednávku máme'])
    expect(getSales()).toEqual([['order-no-orderNumber', 'CZK', 300]])
  })

  it('is reported when its customer signs in again, and its late answer is shown to nobody else', async () => {
    await openCheckout({ isPlaced: true, delay: 10 * SECOND, body: ANSWER })
    await finish(5)
    await act(async () => void getState().auth.endSession())
    getState().orderNote.setData('B1', '')
    await pass(10 * SECOND)
    expect(getRoute()).toBe('RootBasketPayAndPlace')
    expect([...getToasts(), ...getAlerts()]).toEqual([])
    expect(getState()).toMatchObject({ orderNote: { data: { customerCode: 'B1' } }, sentOrder: { record: {} } })

    await act(async () => void getState().auth.login('jana', 'heslo'))
    await pass(SECOND)
    expect(getAlerts()).toEqual(['Vaši objednávku máme'])
    expect(getRecord()).toBeNull()
  })

  it('is not mistaken for an order of the same goods right before it', async () => {
    const { state } = await openCheckout({ isPlaced: true, body: ANSWER }, { status: 502 })
    await finish(3)
    await pass(30 * SECOND)
    state.count = 2
    await act(async () => void cart.cartRead.mutate())
    await finish(3)
    await act(async () => void getState().auth.endSession())
    await act(async () => void getState().auth.login('jana', 'heslo'))
    await pass(SECOND)
    expect(getAlerts()).toEqual([])
    expect(getRecord()).not.toBeNull()
  })

  it('of a guest is looked for in his own basket before he signs in', async () => {
    await setLoggedIn(false)
    const { state } = await openCheckout()
    getState().sentOrder.setRecord({
      shopUrl: getState().environment.url,
      customer: null,
      session: getOrderSession(getState()),
      sentAt: Date.now(),
      content: '',
      total: 300,
      payTypeId: CASH.id,
    })
    state.count = 0
    await act(async () => void getState().auth.login('jana', 'heslo'))
    await pass(SECOND)
    expect(getAlerts()).toEqual(['Vaši objednávku máme'])
  })
})

it.each([
  { left: 'on the payment page', answer: ANSWER, hours: 12, told: ['RootThankYou'] },
  { left: 'on the payment page', answer: ANSWER, hours: 500, told: [] },
  { left: 'before its answer came', hours: 12, told: ['Vaši objednávku máme'] },
  { left: 'before its answer came', hours: 500, told: [] },
])('an order that was left $left counts once, and after $hours hours its customer is told $told', async (row) => {
  const { state } = await openCheckout()
  const sentAt = Date.now() - row.hours * 3600 * SECOND
  state.orders = [{ ...ANSWER.order, orderDate: sentAt, price: 300 }]
  state.count = 0
  const order = { sentAt, session: getOrderSession(getState()), content: '', total: 300, payTypeId: CASH.id }
  getState().sentOrder.setRecord({ ...getOrderOwner(getState()), ...order, answer: row.answer })
  await act(async () => void resumeThanks())
  await act(async () => void cart.cartRead.mutate())
  await pass(SECOND)
  expect(getSales()).toEqual([['1', 'CZK', 300]])
  expect([...jest.mocked(navigationRef.navigate).mock.calls.map(([page]) => page), ...getAlerts()]).toEqual(row.told)
  expect(getRecord()).toBeNull()
})

const CHANGED = 'Obsah nebo cena objednávky se mezitím změnily. Zkontrolujte je prosím.'
const DAY_CHANGED = 'Termín dodání se mezitím změnil. Zkontrolujte ho prosím.'
const FEES_UNKNOWN = 'Nepodařilo se ověřit ceny dopravy a platby.'

it.each([
  { what: 'delivery', change: { courier: { ...COURIER, price: 120 } } },
  { what: 'payment', change: { payment: { ...CASH, price: 39 } } },
  { what: 'goods', change: { count: 3 } },
  {
    what: 'day that was seen long ago',
    pause: 11 * 60,
    change: { courier: { ...COURIER, time: '29. 12.' } },
    text: DAY_CHANGED,
  },
])('shows a change of the $what before it is ordered', async ({ change, pause = 0, text = CHANGED }) => {
  const { state, countOrders } = await openCheckout({ isPlaced: true, body: ANSWER })
  await pass(pause * SECOND)
  Object.assign(state, change)
  await finish(5)
  expect(getToasts()).toEqual([text])
  expect(countOrders()).toBe(0)

  await finish(5)
  expect(countOrders()).toBe(1)
})

it('compares the day of delivery with the one that was seen at the press, not with one that came while it waited', async () => {
  const { state, countOrders } = await openCheckout({ isPlaced: true, body: ANSWER })
  await pass(11 * 60 * SECOND)
  state.courier = { ...COURIER, time: '29. 12.' }
  state.cartAnswer = { delay: 3 * SECOND }
  await act(async () => void cart.increment('phone'))
  state.count = 3
  await finish(1)
  await reconnect()
  await pass(5 * SECOND)
  expect(getToasts()).toEqual([DAY_CHANGED])
  expect(countOrders()).toBe(0)
})

it.each([
  { shop: 'lists the goods in another order', read: BASKET, answer: { body: { items: createLines(2).reverse() } } },
  { shop: 'adds up amounts otherwise', read: BASKET, answer: { body: { items: createLines(2, 200.4999999) } } },
  { shop: 'cannot read the basket again', read: BASKET, answer: { status: 500 } },
  { shop: 'stays silent about the basket', read: BASKET, answer: { delay: 1000 * SECOND } },
  { shop: 'cannot name its deliveries', read: DELIVERIES, answer: { status: 429 } },
  { shop: 'stays silent about its payments', read: PAYMENTS, answer: { delay: 1000 * SECOND } },
  {
    shop: 'has a new code for the payment',
    read: PAYMENTS,
    answer: { body: [{ ...CASH, paymentCode: '7' }] },
    code: '7',
  },
])('orders at the first press although the shop $shop', async ({ read, answer, code = CASH.paymentCode }) => {
  const { answers, shop } = await openCheckout({ isPlaced: true, body: ANSWER })
  answers[read] = answer
  await finish(15)
  expect(getToasts()).toEqual([])
  const orders = shop.calls.filter(({ name }) => name === SEND)
  expect(orders).toMatchObject([{ body: { paymentCode: code } }])
  expect(getRoute()).toBe('RootThankYou')
})

it('orders at the first press although each answer takes 12 s', async () => {
  const { answers, countOrders } = await openCheckout({ isPlaced: true, body: ANSWER })
  for (const read of [BASKET, DELIVERIES, PAYMENTS]) {
    const sound = answers[read]
    answers[read] = (request) => ({
      ...Object(typeof sound === 'function' ? sound(request) : sound),
      delay: 12 * SECOND,
    })
  }
  await finish(40)
  expect(getToasts()).toEqual([])
  expect(countOrders()).toBe(1)
})

it.each([
  { shop: 'tells its price', id: 'brno' },
  { shop: 'lists other points first', id: 'praha' },
])('orders to a pickup point without a list of payments when the shop $shop', async ({ id }) => {
  const { answers, shop } = await openCheckout({ isPlaced: true, body: ANSWER })
  const point = { id: 'brno', type: 'RYX', title: 'Brno' } as PickupPoint
  answers['POST 1.0/order/pickuppoints?page=1&pageSize=20&'] = { body: { items: [{ ...point, id }] } }
  answers['GET 1.0/shops/brno'] = { body: { isActive: true } }
  await act(async () => useStore.setState({ selectedDelivery: { kind: 'pickupPoint', data: point } }))
  await finish(5)
  expect(getToasts()).toEqual([])
  expect(shop.calls.find(({ name }) => name === SEND)?.body).not.toHaveProperty('deliveryTypeId')
  expect(getRoute()).toBe('RootThankYou')
})

it.each([
  { when: 'since they were changed', isReading: false },
  { when: 'although an answer from before the change comes after it', isReading: true },
])('sends no order with counts that the shop has not confirmed $when', async ({ isReading }) => {
  const { answers, countOrders } = await openCheckout({ isPlaced: true, body: ANSWER })
  const sound = answers[BASKET] ?? {}
  if (isReading) {
    answers[BASKET] = { delay: 5 * SECOND, body: { items: createLines(2) } }
    await act(async () => void cart.cartRead.mutate())
  }
  answers[BASKET] = { status: 500 }
  // The shop accepts the press, but goes on holding two pieces.
  await act(async () => void cart.increment('phone'))
  await pass(6 * SECOND)
  await finish(5)
  expect(countOrders()).toBe(0)

  answers[BASKET] = sound
  await finish(5)
  expect(getToasts().at(-1)).toBe(CHANGED)
  expect(countOrders()).toBe(0)
})

it('does not show the ordered goods again when a reading from before the order is the last one answered', async () => {
  const { answers } = await openCheckout({ isPlaced: true, body: ANSWER })
  answers[BASKET] = () => {
    answers[BASKET] = { status: 500 }
    return { delay: 25 * SECOND, body: { items: createLines(2) } }
  }
  await finish(22)
  expect(getRoute()).toBe('RootThankYou')
  await pass(4 * SECOND)
  expect(cart.cartRead.data?.items).toEqual([])
})

it.each([
  { when: 'there is no connection', answer: 'OFFLINE' as const, text: 'Chyba připojení' },
  {
    when: 'the basket was read too long ago',
    answer: { status: 500 },
    broken: BASKET,
    pause: 60,
    text: 'Invalidní požadavek na získání dat.',
  },
  {
    when: 'the fees were told too long ago',
    answer: { status: 500 },
    broken: DELIVERIES,
    pause: 11 * 60,
    text: FEES_UNKNOWN,
  },
  {
    when: 'the payment still has the fee of another delivery',
    answer: { status: 500 },
    broken: PAYMENTS,
    deliveryTypeId: '220',
    text: FEES_UNKNOWN,
  },
])('sends nothing when $when, and the next press does not wait for it', async (row) => {
  const { answer, broken, pause = 0, deliveryTypeId = '3', text } = row
  const { answers, countOrders } = await openCheckout({ isPlaced: true, body: ANSWER })
  useStore.setState(({ payTypes }) => ({ payTypes: { ...payTypes, deliveryTypeId } }))
  const sound = { ...answers }
  const reads = broken ? [broken] : Object.keys(answers)
  for (const read of reads) answers[read] = answer
  await pass(pause * SECOND)
  await finish(5)
  expect(getToasts()).toEqual([text])
  expect(countOrders()).toBe(0)

  Object.assign(answers, sound)
  await finish(5)
  expect(countOrders()).toBe(1)
})

it.each([
  { kind: 'without number or address', order: {}, route: 'RootBasketPayAndPlace', isOpen: true },
  { kind: 'with a number alone', order: ANSWER.order, route: 'RootThankYou', isOpen: false },
])('an answer $kind to an order paid by card', async ({ order, route, isOpen }) => {
  await openCheckout({ body: { externalPaymentUrl: null, order } })
  useStore.setState(({ payTypes }) => ({ payTypes: { ...payTypes, selectedPayType: CARD } }))
  await finish(3)
  expect(getToasts()).toEqual(['Chybí platební brána.'])
  expect(getRoute()).toBe(route)
  expect(getRecord() !== null).toBe(isOpen)
})

it('does not order while the shop lacks a change of the basket', async () => {
  const { state, countOrders } = await openCheckout()
  state.cartAnswer = { status: 409, body: { code: 1007 } }
  await act(async () => void cart.increment('phone'))
  await finish(5)
  expect(getToasts()).toEqual(['Nedostatečné množství volných kusů produktu.'])
  expect(countOrders()).toBe(0)
})
