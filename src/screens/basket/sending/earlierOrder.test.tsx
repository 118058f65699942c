import '../../../../tests/fakeShop'
import { act, renderHook } from '@testing-library/react-native'
import type { OrderRecord } from '@/api/records/order'
import { useSentOrder } from '@/app/sentOrder'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { alert } from '@/platform/dialogs/alert'
import { useCart } from '@/shop/cart/useCart'
import { PAY } from '@/state/delivery/shipping'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { finishOrder } from './order'

jest.mock('@/platform/dialogs/alert', () => ({ alert: jest.fn() }))
jest.mock('@/navigation/openNestedRoute', () => ({ navigationRef: {} }))

const SECOND = 1000
const MINUTE = 60 * SECOND
const LINE = { product: { id: 'phone' }, count: 1, prices: { totalPrice: { priceInMoneyInclVat: 300 } } }
const COURIER = { id: 3, name: 'Kurýr', price: 0, time: 'zítra' }
const CASH = { id: PAY.cashDelivery.id, paymentCode: '1', name: 'Dobírkou', price: 0 }
const ADDRESS = {
  id: 'a1',
  isBillingAddress: true,
  addressee: 'Jana Nová',
  street: 'Dlouhá 1',
  city: 'Praha',
  zipCode: '11000',
  countryId: '0',
  telephone: '+420601000000',
  email: null,
  fax: null,
  complementaryNote: null,
}

/** How far the phone's clock is ahead of the shop's. */
let lead = 0
const setPhoneClock = (newLead: number) => {
  jest.setSystemTime(Date.now() + newLead - lead)
  lead = newLead
}
const getShopClock = () => Date.now() - lead

/** Without `placedAfter`, the order never reaches the shop. */
type Sending = { placedAfter?: number; delay?: number; status?: number }
const ANSWERED: Sending = { placedAfter: 0 }
const LOST: Sending = { placedAfter: 0, status: 502 }
const NEVER_PLACED: Sending = { status: 502 }

/** A shop that dates its answers and orders, and a customer who orders the same goods again and again. */
const openShop = async () => {
  const state = { orders: [] as Partial<OrderRecord>[], isListed: true, hasGoods: true, sending: ANSWERED }
  const place = () => {
    const orderId = `o${state.orders.length}`
    state.orders.unshift({ orderId, orderDate: String(getShopClock()), price: 300, canceled: false, orderRows: [] })
    state.hasGoods = false
  }
  const answers = {
    'GET 1.2/cart': () => ({ body: { items: state.hasGoods ? [LINE] : [] } }),
    'GET 1.1/user/orders?page=1&pageSize=15&': () =>
      state.isListed ? { body: { items: state.orders } } : { status: 500 },
    'POST 1.1/order/deliverytypes': () => ({
      body: { subDeliveryGroups: [{ regionCode: 'CR', subDeliveryTypes: [COURIER] }] },
    }),
    'POST 1.0/order/deliverytypes/3/paytypes': () => ({ body: [CASH] }),
    'POST 1.1/order/send': () => {
      const { placedAfter, ...answer } = state.sending
      if (placedAfter === 0) place()
      if (placedAfter) setTimeout(place, placedAfter)
      return { body: { externalPaymentUrl: null, order: state.orders[0] }, ...answer }
    },
  }
  const date = (answer: () => object) => () => ({
    ...answer(),
    headers: { date: new Date(getShopClock()).toUTCString() },
  })
  const shop = openFakeShop<string>(
    Object.fromEntries(Object.entries(answers).map(([name, answer]) => [name, date(answer)])),
  )
  const start = () => renderHook(() => [useSentOrder(), useCart()] as const, { wrapper: GlobalSwrConfig })
  let application = await start()

  return {
    state,
    countSendings: () => shop.count('POST 1.1/order/send'),
    restart: async () => {
      await application.unmount()
      application = await start()
      await pass(SECOND)
    },
    order: async (sending: Sending) => {
      Object.assign(state, { sending, hasGoods: true })
      useStore.setState(({ payTypes }) => ({
        selectedDelivery: { kind: 'delivery', data: COURIER },
        payTypes: { ...payTypes, selectedPayType: CASH },
      }))
      await act(async () => void application.result.current[1].mutate())
      await pass(SECOND)
      const openThanks = () => useStore.getState().sentOrder.setRecord(null)
      await act(async () => void finishOrder({ address: ADDRESS, openLink: async () => {}, openThanks }))
      await pass(5 * SECOND)
    },
  }
}
type Shop = Awaited<ReturnType<typeof openShop>>

const getAlerts = () => jest.mocked(alert).mock.calls.map(([title]) => title)

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  useStore.setState(useStore.getInitialState(), true)
  useStore.setState(({ auth }) => {
    auth.cookies = { JSESSIONID: 'A1' }
  })
  await setLoggedIn(true)
})
afterEach(async () => {
  await pass(3 * MINUTE)
  jest.useRealTimers()
  lead = 0
})

it.each([
  { clock: '20 minutes fast', from: 20 * MINUTE },
  { clock: '20 minutes slow', from: -20 * MINUTE },
  { clock: 'set right meanwhile', from: -20 * MINUTE, to: 0 },
])('an order whose answer gets lost is found by a phone whose clock is $clock', async ({ from, to = from }) => {
  setPhoneClock(from)
  const { order, countSendings } = await openShop()
  await order({ ...LOST, delay: 20 * SECOND })
  setPhoneClock(to)
  await pass(20 * SECOND)
  expect(getAlerts()).toEqual(['Vaši objednávku máme'])
  expect(countSendings()).toBe(1)
})

it('an order that may still arrive holds back the next one, also after a change of the clock and a restart', async () => {
  const { order, restart, countSendings } = await openShop()
  await order({ ...NEVER_PLACED, placedAfter: 40 * SECOND })
  setPhoneClock(20 * MINUTE)
  await restart()
  await order(ANSWERED)
  await pass(MINUTE)
  expect(countSendings()).toBe(1)
})

it.each<{ former: string; orderBefore: (shop: Shop) => Promise<unknown> }>([
  { former: 'one that the customer was told about', orderBefore: ({ order }) => order(LOST) },
  { former: 'the last but one', orderBefore: ({ order }) => order(ANSWERED).then(() => order(ANSWERED)) },
  {
    former: 'one from before a sign-out',
    orderBefore: async ({ order }) => {
      await order(ANSWERED)
      await act(async () => void useStore.getState().auth.endSession())
      await setLoggedIn(true)
    },
  },
  {
    former: 'one that was cancelled elsewhere',
    orderBefore: async ({ order, state }) => {
      state.isListed = false
      await order(LOST)
      state.orders = state.orders.map((listed) => ({ ...listed, canceled: true }))
      state.isListed = true
      await pass(2 * MINUTE)
      expect(getAlerts()).toEqual([])
    },
  },
])('an order that the shop never got is not mistaken for $former, and is sent later', async ({ orderBefore }) => {
  const shop = await openShop()
  await orderBefore(shop)
  const { length } = shop.state.orders
  jest.mocked(alert).mockClear()

  await shop.order(NEVER_PLACED)
  expect(getAlerts()).toEqual([])
  await pass(2 * MINUTE)
  await shop.order(ANSWERED)
  expect(shop.state.orders).toHaveLength(length + 1)
})
