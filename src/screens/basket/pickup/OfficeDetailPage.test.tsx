import '../../../../tests/fakeShop'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react-native'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { createAppStack } from '@/navigation/createAppStack'
import type { RootStackParamList } from '@/navigation/routes'
import { ColorThemeProvider } from '@/theme/ColorThemeProvider'
import { openFakeShop, pass, reconnect } from '../../../../tests/fakeShop'
import { OfficeDetailPage } from './OfficeDetailPage'

jest.mock('@/platform/maps/maps', () => ({ MapView: () => null }))

const Stack = createAppStack<RootStackParamList>()
const MISSING = 'Omlouváme se, ale tato pobočka nejspíš neexistuje.'
const STORE = { id: 's1', name: 'Brno - střed', street: 'Nádražní  1\n', zip: '60200', city: 'Brno' }

const openPage = async (answers: Parameters<typeof openFakeShop<string>>[0][string][]) => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const shop = openFakeShop<string>({ 'GET 1.0/shops/s1': () => answers.shift() as object })
  await render(
    <ColorThemeProvider defaultTheme="LIGHT">
      <GlobalSwrConfig>
        <NavigationContainer ref={createNavigationContainerRef()}>
          <Stack.Navigator>
            <Stack.Screen name="RootOfficeDetail" component={OfficeDetailPage} initialParams={{ id: 's1' }} />
          </Stack.Navigator>
        </NavigationContainer>
      </GlobalSwrConfig>
    </ColorThemeProvider>,
  )
  await pass(3000)
  return shop
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('a shown store stays on the page when it cannot be read again', async () => {
  const shop = await openPage([{ body: STORE }, { status: 500 }])
  expect(screen.getByText('Nádražní 1 , 60200 Brno')).toBeTruthy()
  await act(async () => jest.advanceTimersByTime(120_000))
  await reconnect()
  await pass(3000)
  expect(shop.count('GET 1.0/shops/s1')).toBe(2)
  expect(screen.getByText(STORE.name)).toBeTruthy()
  expect(screen.queryByText(MISSING)).toBeNull()
})

it.each([
  { answer: { status: 404 }, buttons: 0 },
  { answer: { status: 500 }, buttons: 1 },
  { answer: { body: {} }, buttons: 1 },
])(
  'without a store the page says so, and offers to try again where that can help: $answer',
  async ({ answer, buttons }) => {
    await openPage([answer, answer, answer, answer])
    expect(screen.getByText(MISSING)).toBeTruthy()
    expect(screen.queryAllByRole('button', { name: 'Opakovat' })).toHaveLength(buttons)
  },
)
