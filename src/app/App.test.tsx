import '../../tests/fakeShop'
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { useApi } from '@/data/reading/useApi'
import { splash } from '@/platform/frame/splash'
import { analytics } from '@/platform/services/analytics'
import { push } from '@/platform/services/push'
import { googleSignIn } from '@/platform/signIn/google'
import { useStore } from '@/state/store/useStore'
import { openFakeShop, pass, setLoggedIn } from '../../tests/fakeShop'
import { App } from './App'

jest.mock('@/platform/signIn/apple', () => ({ configureAppleSignIn: jest.fn() }))
jest.mock('@/platform/services/storeVersion', () => ({ storeVersion: { check: async () => null } }))
jest.mock('@/platform/frame/splash', () => ({ splash: { keep: async () => {}, hide: jest.fn(async () => {}) } }))

const mockPage = (name: string) => () => <Text>{name}</Text>
const MockHome = () => {
  useApi(CACHED_API.HOMEPAGE)
  useApi(CACHED_API.CART)
  return <Text>Home</Text>
}
jest.mock('@/navigation/routeTable', () => ({ findRoute: () => undefined }))
jest.mock('@/navigation/RootNavigator', () => {
  const { createAppStack } =
    jest.requireActual<typeof import('@/navigation/createAppStack')>('@/navigation/createAppStack')
  const Stack = createAppStack<Record<string, undefined>>()
  return {
    RootNavigator: () => (
      <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
        <Stack.Screen name="Home" component={MockHome} />
        <Stack.Screen name="RootOffice" component={mockPage('RootOffice')} />
      </Stack.Navigator>
    ),
  }
})

const ANSWERS = {
  'GET 1.0/configuration': { body: {} },
  'GET 1.1/products/homepage': { body: [] },
  'GET 1.2/cart': { body: {} },
  'GET 1.0/user/data': { body: { alias: 'jana' } },
}

let finishGoogle: (outcome: Promise<void>) => void

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  Object.assign(jest.requireMock('@/platform/dialogs/toast'), { ToastHost: () => null })
  Object.assign(push, {
    askPermission: jest.fn(async () => true),
    addPermissionObserver: jest.fn(() => () => {}),
    setLogLevel: jest.fn(),
  })
  googleSignIn.configure = jest.fn(
    () =>
      new Promise<void>((resolve) => {
        finishGoogle = resolve
      }),
  )
  await setLoggedIn(false)
})
afterEach(() => jest.useRealTimers())

it('builds the first screen behind the splash picture, which waits for the sign-in services even when they fail', async () => {
  openFakeShop(ANSWERS)
  useStore.setState({ isHydrated: false })
  await render(<App />)
  await pass(100)
  expect(screen.queryByText('Home')).toBeNull()

  await act(async () => useStore.setState({ isHydrated: true }))
  await pass(100)
  expect(screen.getByText('Home')).toBeTruthy()
  expect(splash.hide).not.toHaveBeenCalled()

  finishGoogle(Promise.reject(new Error('No services')))
  await pass(100)
  expect(splash.hide).toHaveBeenCalledTimes(1)
})

describe('once it runs', () => {
  const start = async () => {
    const shop = openFakeShop(ANSWERS)
    useStore.setState({ isHydrated: true })
    await render(<App />)
    await pass(1000)
    return shop
  }

  it('reports each change of the screen, but not the first screen', async () => {
    const { navigationRef } =
      jest.requireActual<typeof import('@/navigation/openNestedRoute')>('@/navigation/openNestedRoute')
    await start()
    expect(analytics.logEvent).not.toHaveBeenCalled()
    for (const move of [
      () => navigationRef.navigate('RootOffice'),
      () => navigationRef.setParams({ id: '1' }),
      () => navigationRef.goBack(),
    ]) {
      await act(async () => move())
    }
    const names = jest.mocked(analytics.logEvent).mock.calls.map(([, params]) => params)
    expect(names).toMatchObject([{ screen_name: 'RootOffice' }, { screen_name: 'Home' }])
  })

  it('fetches home page and cart again when the Black Friday event starts, but not at the same moment as all other phones', async () => {
    const shop = await start()
    jest.spyOn(Math, 'random').mockReturnValueOnce(0.02)
    shop.calls.length = 0
    await act(async () => useStore.getState().blackFriday.setBlackFridayIsLocalActive(true))
    await pass(500)
    expect(shop.calls).toEqual([])
    await pass(500)
    expect(shop.calls.map(({ name }) => name).sort()).toEqual(['GET 1.1/products/homepage', 'GET 1.2/cart'])
  })

  it('introduces each customer who signs in to the push service, and has the system ask for notifications once', async () => {
    const stop = jest.fn()
    push.addPermissionObserver = jest.fn(() => stop)
    await start()
    expect(push.askPermission).not.toHaveBeenCalled()
    for (const count of [1, 2]) {
      await setLoggedIn(true)
      await pass(1000)
      expect(push.login).toHaveBeenCalledTimes(count)
      expect(push.addPermissionObserver).toHaveBeenCalledTimes(count)

      await act(async () => useStore.getState().auth.endSession())
      await pass(1000)
      expect(stop).toHaveBeenCalledTimes(count)
    }
    expect(push.login).toHaveBeenCalledWith('jana')
    expect(push.askPermission).toHaveBeenCalledTimes(1)
  })
})
