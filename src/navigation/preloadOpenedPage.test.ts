import '../../tests/fakeShop'
import { CommonActions } from '@react-navigation/native'
import { openFakeShop } from '../../tests/fakeShop'
import { navigationRef } from './openNestedRoute'
import { preloadOpenedPage } from './preloadOpenedPage'

jest.mock('@/screens/home/HomePage', () => ({ HomePage: () => null }))

const OPEN = {
  routes: [
    { name: 'RootTabNavigator', state: { routes: [{ name: 'SpecCategoryList', params: { id: 'open', name: '' } }] } },
  ],
}
const CATEGORY = { id: 'c', name: 'Notebooky' }

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation()
})
afterEach(() => jest.useRealTimers())

it.each([
  { to: 'a page', action: CommonActions.navigate('SpecCategoryList', CATEGORY), calls: 1 },
  {
    to: 'a page in other tabs',
    action: CommonActions.navigate('RootTabNavigator', {
      screen: 'CategoryTab',
      params: { screen: 'SpecCategoryList', params: { ...CATEGORY, id: 'd' } },
    }),
    calls: 1,
  },
  { to: 'a page without its parameters', action: CommonActions.navigate('SpecCategoryList'), calls: 0 },
  { to: 'a page that is open', action: CommonActions.navigate('SpecCategoryList', { id: 'open' }), calls: 0 },
  { to: 'back', action: CommonActions.goBack(), calls: 0 },
])('a press that leads to $to sends $calls call(s) at once', ({ action, calls }) => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue(OPEN as never)
  const shop = openFakeShop({})
  preloadOpenedPage(action)
  expect(shop.calls).toHaveLength(calls)
})
