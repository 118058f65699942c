import '../../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, screen } from '@testing-library/react-native'
import type { SendOrderResponse } from '@/api/records/order'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import { OrderProducts } from '@/screens/orders/detail/OrderProducts'
import { useStore } from '@/state/store/useStore'
import { pass, setLoggedIn } from '../../../../tests/fakeShop'
import { renderApp } from '../../../../tests/render'
import { createParams } from '../sending/createParams'
import { ThankYou } from './ThankYou'

const ORDER = {
  orderNumber: '300',
  payName: 'Kartou',
  paymentTypeCode: '18',
  currencySymbol: 'Kč',
  orderRows: [
    // Three pieces with a discount on the whole row.
    { product: { id: 'p1', name: 'Lampa' }, quantity: 3, unitPriceWithVat: 100, totalPriceWithVat: 270 },
    { product: { id: 'p2', name: 'Dárek' }, quantity: 1, unitPriceWithVat: null, totalPriceWithVat: null },
    {
      product: { id: 'v1', name: 'Poukaz', sellingState: 'NOT_VISIBLE' },
      quantity: 1,
      unitPriceWithVat: -50,
      totalPriceWithVat: -50,
    },
  ],
} as SendOrderResponse['order']

const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()

const open = async () => {
  const { personNumber } = useStore.getState().auth
  await renderApp(
    <GlobalSwrConfig>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="RootTabNavigator">{() => null}</Stack.Screen>
          <Stack.Screen name="RootThankYou" component={ThankYou} />
        </Stack.Navigator>
      </NavigationContainer>
    </GlobalSwrConfig>,
  )
  const params = { ...createParams({ externalPaymentUrl: null, order: ORDER }), personNumber }
  await act(async () => navigation.navigate('RootThankYou', params))
}

const getPrices = () => screen.getAllByText(/\d\sKč(\/ks)?$|^\d+ ks$/).map(({ children }) => children.join(''))

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(false)
})
afterEach(() => jest.useRealTimers())

it('shows the rows of the order as its own page does', async () => {
  const view = await renderApp(
    <NavigationContainer>
      <OrderProducts order={ORDER} />
    </NavigationContainer>,
  )
  const prices = getPrices()
  expect(prices).toContain('270\u00a0Kč')
  await view.unmount()

  await open()
  expect(getPrices().slice(0, prices.length)).toEqual(prices)
  expect(screen.getByRole('link', { name: /^Lampa/ })).toBeOnTheScreen()
  // A used voucher has no page.
  expect(screen.getByText('Poukaz')).toBeOnTheScreen()
  expect(screen.queryByRole('link', { name: /Poukaz/ })).toBeNull()
})

it('tells a guest that his card payment is awaited, and goes when somebody else signs in', async () => {
  await open()
  expect(screen.getByText(/čekáme na připsání platby/)).toBeOnTheScreen()
  await act(async () =>
    useStore.setState(({ auth }) => {
      auth.personNumber += 1
    }),
  )
  await pass()
  expect(navigation.getCurrentRoute()?.name).toBe('RootTabNavigator')
})
