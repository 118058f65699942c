import '../../../tests/fakeShop'
import { screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import type { OrderRecord } from '@/api/records/order'
import { LocalSettingsProvider } from '@/data/LocalSettingsProvider'
import type { ScreenProps } from '@/navigation/routes'
import { createSampleShop } from '../../../fixtures/createSampleShop'
import { openFakeShop, setLoggedIn } from '../../../tests/fakeShop'
import { openPages } from '../../../tests/openPages'
import { OrderDetailPage } from './detail/OrderDetailPage'
import { OrderCard } from './list/OrderCard'

jest.mock('@/platform/services/storeVersion', () => ({ storeVersion: { check: async () => ({ isNeeded: false }) } }))

const [WAITING] = createSampleShop({ now: Date.now(), pictureHost: '' }).orders
if (!WAITING) throw new Error('The sample shop has no order')
const CANCELLED = { ...WAITING, canceled: true, paymentUrl: 'https://pay.test' }
const CANCELLED_TRACKING = { icon: 'CANCELLED', parcelTrackingLines: [{ itemList: [{ title: 'Zrušena' }] }] }
const SENT = { ...WAITING, parcelTracking: null, contactlessPickup: null, pin: null, shopId: null, cancellable: 'NO' }

/** All texts that tell customers the state of an order, and what to do with it. */
const STATE_TEXTS =
  /^(Přijato|Zrušen.|Čekáme na platbu|K vyzvednutí|Připraveno k vyzvednutí|PIN|Zaplatit objednávku|Vyzvednout objednávku|Stornovat)/
const getStateTexts = () => screen.queryAllByText(STATE_TEXTS).map(({ props }) => [props.children].flat()[0].trim())

const Nothing = () => null
const inApp = (page: ReactElement) => <LocalSettingsProvider>{page}</LocalSettingsProvider>
const Card = ({ route }: { route: { params: OrderRecord } }) => inApp(<OrderCard order={route.params} />)
const Detail = (props: ScreenProps<'OrderDetail'>) => inApp(<OrderDetailPage {...props} />)

const openOrder = async (order: object) => {
  openFakeShop<string>({ [`GET 1.1/user/orders/${WAITING.orderId}`]: { body: order } })
  await openPages({ Orders: Nothing, OrderDetail: Detail }, 'OrderDetail', { order: { id: WAITING.orderId } })
  return getStateTexts()
}

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it.each([
  {
    when: 'waits in a store',
    order: WAITING,
    card: ['Připraveno k vyzvednutí', 'PIN', 'Vyzvednout objednávku'],
    page: ['Stornovat objednávku', 'Vyzvednout objednávku', 'PIN', 'Přijato', 'K vyzvednutí'],
  },
  { when: 'was cancelled while it waited there', order: CANCELLED, card: ['Zrušeno'], page: ['Zrušeno'] },
  {
    when: 'was cancelled, and is tracked as such',
    order: { ...CANCELLED, parcelTracking: CANCELLED_TRACKING },
    card: ['Zrušeno'],
    page: ['Zrušena'],
  },
])('card and page agree on an order that $when', async ({ order, card, page }) => {
  await openPages({ Orders: Nothing, OrderDetail: Card }, 'OrderDetail', order)
  expect(getStateTexts()).toEqual(card)
  expect(await openOrder(order)).toEqual(page)
  expect(screen.getByText('Zobrazit více informací')).toBeOnTheScreen()
})

it.each([
  { payment: { paymentTypeCode: '18' }, state: 'Čekáme na platbu' },
  { payment: { paymentTypeCode: '7' }, state: 'Čekáme na platbu' },
  { payment: { payName: 'Na splátky' }, state: 'Čekáme na platbu' },
  { payment: { paymentTypeCode: '18', price: 0 }, state: 'Přijato' },
  { payment: { paymentTypeCode: '1' }, state: 'Přijato' },
  { payment: { paymentTypeCode: '2' }, state: 'Přijato' },
  { payment: { payName: 'Dobírkou' }, state: 'Přijato' },
  { payment: { paymentTypeCode: '18', paid: true }, state: 'Přijato' },
])('an order with $payment begins with "$state"', async ({ payment, state }) => {
  expect(await openOrder({ ...SENT, ...payment })).toEqual([state])
})
