import '../../../tests/fakeShop'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { AppState } from 'react-native'
import type { WebConfig } from '@/api/records/config'
import { LocalSettingsProvider } from '@/data/LocalSettingsProvider'
import type { ScreenProps } from '@/navigation/routes'
import { analytics } from '@/platform/services/analytics'
import { useStore } from '@/state/store/useStore'
import { createSampleShop } from '../../../fixtures/createSampleShop'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import { navigation, openPages } from '../../../tests/openPages'
import { HomePage } from './HomePage'
import { HomePageScrollUpProvider } from './HomePageScrollUpProvider'
import { ACTION_OFFER_CAROUSEL_NAME, getSections } from './sections'

jest.mock('@/platform/services/storeVersion', () => ({ storeVersion: { check: async () => ({ isNeeded: true }) } }))

const sample = createSampleShop({ now: Date.now(), pictureHost: '' })
const products = sample.products.slice(0, 2).map(({ item }) => item)
const SECTIONS = ['A', 'B', 'C'].map((name) => ({ name, products }))

const HOME = 'GET 1.1/products/homepage'
const SALES = 'GET 1.0/categories/sales'
const BANNERS = 'GET 1.0/banners'
const MENU = 'GET 1.0/categories/red-menu-tree'
const OFFERS = 'GET 1.0/timeLimitedOffers/banners?showB2BOffers=true'

const Home = (props: ScreenProps<'Home'>) => (
  <LocalSettingsProvider>
    <HomePageScrollUpProvider>
      <HomePage {...props} />
    </HomePageScrollUpProvider>
  </LocalSettingsProvider>
)
const Nothing = () => null

const openHome = async (answers: object = {}, config: WebConfig = {}, time = 3000) => {
  const shop = openFakeShop<string>({
    [MENU]: { body: { items: sample.redMenu } },
    [BANNERS]: { body: { items: sample.banners } },
    [HOME]: { body: SECTIONS },
    [SALES]: { body: sample.sales },
    [OFFERS]: { body: [] },
    'GET 1.0/configuration': { body: config },
    ...answers,
  })
  await openPages({ Home, AdBanner: Nothing, RootBasket: Nothing }, 'Home', {})
  await pass(time)
  return shop
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  await setLoggedIn(false)
})
afterEach(() => jest.useRealTimers())

it.each([
  { names: ['A', 'B', 'C'], hasSales: true, order: ['A', ACTION_OFFER_CAROUSEL_NAME, 'B', 'Akce RYX', 'C'] },
  { names: ['A'], hasSales: true, order: ['A', ACTION_OFFER_CAROUSEL_NAME, 'Akce RYX'] },
  { names: ['A', 'B'], hasSales: false, order: ['A', 'B'] },
  { names: ['A', 'B'], hasSales: true, isLate: true, order: ['A', 'B', ACTION_OFFER_CAROUSEL_NAME, 'Akce RYX'] },
  { names: [], hasSales: true, order: [] },
])('orders the sections $names as $order', ({ names, hasSales, isLate, order }) => {
  const sections = getSections(
    names.map((name) => ({ name, products })),
    hasSales,
    isLate,
  )
  expect(sections.map(({ id }) => id)).toEqual(order)
})

it.each([
  { [BANNERS]: { body: {} }, [HOME]: { body: {} }, [SALES]: { body: {} }, [OFFERS]: { body: {} } },
  { [BANNERS]: { body: { items: [null] } }, [HOME]: { body: [null, { name: 'A', products: [null] }] } },
  { [BANNERS]: { status: 404 }, [HOME]: { status: 404 }, [SALES]: { status: 404 }, [OFFERS]: { status: 404 } },
])('keeps its menu whatever else the shop answers: %j', async (answers) => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await openHome(answers)
  expect(screen.getAllByTestId('testIDCategoryItem').length).toBeGreaterThan(0)
})

it.each([
  { when: 'is empty', answer: { body: { items: [] } } },
  { when: 'makes no sense', answer: { body: { items: 'none' } } },
  { when: 'fails', answer: { status: 404 }, hasRetry: true },
  { when: 'says nothing', answer: {}, hasRetry: true },
])('keeps its banners when the menu $when', async ({ answer, hasRetry = false }) => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await openHome({ [MENU]: answer })
  expect(screen.getAllByTestId('testIDBanner').length).toBeGreaterThan(0)
  expect(screen.queryAllByText('Opakovat')).toHaveLength(hasRetry ? 1 : 0)
  expect(screen.queryByTestId('testIDRedMenuSkeleton')).toBeNull()
  expect(screen.getByText('A')).toBeTruthy()
})

it.each(['GET 1.0/configuration', MENU, BANNERS])('products wait for %s above them, but not for long', async (name) => {
  await openHome({ [name]: { delay: 60_000 } }, {}, 500)
  expect(screen.queryByText('A')).toBeNull()
  await pass(1000)
  expect(screen.getByText('A')).toBeTruthy()
})

it.each([
  { cancelled: [false], count: 1 },
  { cancelled: [true], count: 0 },
  { cancelled: [true, false], count: 1 },
])(
  'offers the pickup of an order that waits in a store, unless cancelled: $cancelled',
  async ({ cancelled, count }) => {
    await setLoggedIn(true)
    const items = cancelled.map((canceled, id) => ({ orderId: `ORD.${id}`, contactlessPickup: 'FOR_PICKUP', canceled }))
    await openHome({ 'GET 1.0/user/orders/contactless': { body: { items } } })
    expect(screen.queryAllByTestId('testIDContactlessCard')).toHaveLength(count)
  },
)

it('offers a new version once, when the page is there and nothing covers it', async () => {
  const TITLE = 'Aktualizujte si aplikaci'
  await openHome({ [BANNERS]: { delay: 9000, body: { items: [] } } })
  expect(screen.queryByText(TITLE)).toBeNull()
  await act(async () => navigation.navigate('RootBasket'))
  await pass(5000)
  expect(screen.queryByText(TITLE)).toBeNull()

  await act(async () => navigation.goBack())
  await pass(1000)
  await fireEvent.press(screen.getByTestId('testIDModalClose'))
  await act(async () => navigation.navigate('RootBasket'))
  await act(async () => navigation.goBack())
  await pass(1000)
  expect(screen.queryByText(TITLE)).toBeNull()
})

it('counts the banner in view once for each return, and reads products again whose offer may have ended', async () => {
  const offered = [{ ...SECTIONS[0], products: [{ ...products[0], timeLimitedOffer: true }] }]
  const shop = await openHome({ [HOME]: { body: offered } })
  expect(shop.count(HOME)).toBe(1)
  expect(analytics.logEvent).not.toHaveBeenCalled()

  await act(async () => navigation.navigate('RootBasket'))
  await act(async () => navigation.goBack())
  await pass(1000)
  expect(jest.mocked(analytics.logEvent).mock.calls).toEqual([
    ['view_promotion', { promotion_id: sample.banners[0]?.id, promotion_name: sample.banners[0]?.name }],
  ])
  expect(shop.count(HOME)).toBe(2)
})

it.each([
  { sales: [], count: 2 },
  { sales: sample.sales, count: 1 },
])('reads the sales again at the next return only when there were none: $count', async ({ sales, count }) => {
  const shop = await openHome({ [SALES]: { body: sales } })
  await act(async () => navigation.navigate('RootBasket'))
  await act(async () => navigation.goBack())
  await pass(1000)
  expect(shop.count(SALES)).toBe(count)
})

it('opens a promotion whose time has come while the application was away', async () => {
  const listeners = jest.spyOn(AppState, 'addEventListener')
  const promotion = { templateId: 'V1', validFrom: 1, validTo: Date.now() + 1e9 }
  useStore.getState().adBanner.update(promotion)
  await openHome({}, { 'androidConfiguration.editableFullscreenBanner': JSON.stringify(promotion) })
  const changeState = (state: 'background' | 'active') =>
    act(async () => {
      for (const [, listener] of listeners.mock.calls) listener(state)
    })

  await changeState('background')
  await pass(61 * 60_000)
  expect(navigation.getCurrentRoute()?.name).toBe('Home')
  await changeState('active')
  expect(navigation.getCurrentRoute()?.name).toBe('AdBanner')
})

it('says farewell when the shop has moved to the web', async () => {
  await openHome({}, { 'androidConfiguration.redirectAppToUrl': 'https://shop.test' })
  expect(screen.getByText('Prosím, přejděte na web.')).toBeTruthy()
  expect(screen.queryByTestId('testIDHomePageSectionList')).toBeNull()
})
