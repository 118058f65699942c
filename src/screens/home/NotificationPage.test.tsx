import '../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { SETTINGS, useNotificationUnreadCount } from '@/data/notifications'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import { ColorThemeProvider } from '@/theme/ColorThemeProvider'
import { openFakeShop, pass, setLoggedIn } from '../../../tests/fakeShop'
import { NotificationPage } from './NotificationPage'

const navigation = createNavigationContainerRef<RootStackParamList>()
const Stack = createAppStack<RootStackParamList>()
const Nothing = () => null
/** Reads the notifications too, as the bell in the header does. */
const Tabs = () => <Text>{useNotificationUnreadCount(SETTINGS.ORDERS_AND_WATCHDOGS)}</Text>

const createNotification = (id: string, group: string, content: string, read = false) => ({
  id,
  group,
  content,
  documentId: `${id}-document`,
  sent: Date.now(),
  read,
})
const ITEMS = [
  createNotification('1', 'ORDER', 'Objednávka <b>2026</b> je připravena'),
  createNotification('2', 'WATCHDOG', 'Zlevnila konvice'),
  createNotification('3', 'WATCHDOG', 'Konvice došla', true),
  createNotification('4', 'NEWS', 'Cizí skupina'),
]

const openPage = async (items = ITEMS) => {
  const shop = openFakeShop<string>({
    'GET 1.0/notifications/web': { body: { items } },
    'POST 1.0/notifications/web/read': {},
  })
  await render(
    <ColorThemeProvider defaultTheme="LIGHT">
      <GlobalSwrConfig>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenOptions={{ animation: 'none' }}>
            <Stack.Screen name="RootTabNavigator" component={Tabs} />
            <Stack.Screen name="RootNotification" component={NotificationPage} />
            <Stack.Screen name="RootProductDetail" component={Nothing} />
          </Stack.Navigator>
        </NavigationContainer>
      </GlobalSwrConfig>
    </ColorThemeProvider>,
  )
  await act(async () => navigation.navigate('RootNotification'))
  await pass(3000)
  return { getCalls: () => shop.calls.splice(0).map(({ name }) => name) }
}

const READ = ['POST 1.0/notifications/web/read', 'GET 1.0/notifications/web']

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

it('opens the order of a notification, which leaves the page and marks everything read', async () => {
  const { getCalls } = await openPage()
  expect(screen.queryByText('Cizí skupina')).toBeNull()
  getCalls()

  await fireEvent.press(screen.getByText('2026'))
  await pass(1000)
  expect(navigation.getRootState()?.routes).toMatchObject([
    { name: 'RootTabNavigator', params: { screen: 'UserTab', params: { state: { routes: { length: 3 } } } } },
  ])
  expect(getCalls()).toEqual(READ)
  expect(screen.getByText('2')).toBeTruthy()
})

it('marks nothing read while a product only covers the page', async () => {
  const { getCalls } = await openPage()
  getCalls()
  await fireEvent.press(screen.getByText('Zlevnila konvice'))
  await pass(1000)
  expect(navigation.getCurrentRoute()).toMatchObject({ params: { item: { id: '2-document' } } })
  expect(getCalls()).toEqual([])

  await act(async () => navigation.goBack())
  await act(async () => navigation.goBack())
  await pass(1000)
  expect(getCalls()).toEqual(READ)
})

it('says so when there is nothing to show', async () => {
  await openPage(ITEMS.slice(3))
  expect(screen.getByText('Zde uvidíte vaše oznámení')).toBeTruthy()
})

it('asks a guest to sign in', async () => {
  await setLoggedIn(false)
  const { getCalls } = await openPage()
  expect(screen.getByRole('button', { name: 'Přihlásit se' })).toBeTruthy()

  await act(async () => navigation.goBack())
  await pass(1000)
  expect(getCalls()).toEqual([])
})
