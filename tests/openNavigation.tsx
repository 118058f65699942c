import './fakeShop'
import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native'
import { act } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { AddressProvider } from '@/data/AddressProvider'
import { navigationRef, openNestedRoute } from '@/navigation/openNestedRoute'
import { RootNavigator } from '@/navigation/RootNavigator'
import { useLinks } from '@/navigation/useLinks'
import { HomePageScrollUpProvider } from '@/screens/home/HomePageScrollUpProvider'
import { GlobalSwrConfig } from '../src/data/reading/GlobalSwrConfig'
import { openFakeShop, pass } from './fakeShop'
import { renderApp } from './render'

/** To be imported first in a test: all stacks, tabs and headers of the navigation, with blank pages. */

jest.mock('@/navigation/createPage', () => ({
  createPage: () => () => null,
}))
jest.mock('@/screens/home/HomePage', () => ({ HomePage: () => null }))
jest.mock('@/screens/catalogue/pages', () => new Proxy({}, { get: () => () => null }))

const CUSTOMER_ANSWERS = {
  'GET 1.0/configuration': { body: {} },
  'GET 1.2/cart': { body: { items: [] } },
  'GET 1.0/user/data': { body: {} },
  'GET 1.0/user/deliveryAddresses': { body: { items: [] } },
  'GET 1.0/user/comparison': { body: [] },
  'GET 1.0/user/favoriteProducts': { body: { productsCount: 0 } },
  'GET 1.0/notifications/web': { body: { items: [] } },
}

const Navigation = () => (
  <NavigationContainer ref={navigationRef} onUnhandledAction={openNestedRoute} {...useLinks()}>
    <RootNavigator />
  </NavigationContainer>
)

export const openNavigation = async (answers: Parameters<typeof openFakeShop>[0] = {}) => {
  const shop = openFakeShop({ ...CUSTOMER_ANSWERS, ...answers })
  await renderApp(
    <GlobalSwrConfig>
      <AddressProvider>
        <HomePageScrollUpProvider>
          <Navigation />
        </HomePageScrollUpProvider>
      </AddressProvider>
    </GlobalSwrConfig>,
  )
  await pass()
  return shop
}

/** A link of a message or of another application, pressed while this one runs. */
export const followLink = (url: string) => go(() => jest.mocked(Linking.addEventListener).mock.lastCall?.[1]({ url }))

/** Does what a page would, and lets the navigators follow. */
export const go = (run: () => void) => act(async () => run())

const describe = (state: NavigationState | PartialState<NavigationState>): string =>
  (state.type === 'tab' ? state.routes.slice(state.index).slice(0, 1) : state.routes)
    .map(({ name, state: nested }) => (nested ? `${name}(${describe(nested)})` : name))
    .join(' ')
    .replaceAll('RootTabNavigator', 'Tabs')

/** The open pages from the bottom up; of the tabs only the shown one. */
export const getOpenPages = () => {
  const state = navigationRef.getRootState()
  return state && describe(state)
}
