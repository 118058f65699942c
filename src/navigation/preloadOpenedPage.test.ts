import '../../tests/fakeShop'
import { CommonActions } from '@react-navigation/native'
import { openFakeShop } from '../../tests/fakeShop'
import { preloadOpenedPage } from './preloadOpenedPage'

jest.mock('@/screens/home/HomePage', () => ({ HomePage: () => null }))

const CATEGORY = { id: 'c', name: 'Notebooky' }

beforeEach(() => jest.spyOn(console, 'error').mockImplementation())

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
  { to: 'back', action: CommonActions.goBack(), calls: 0 },
])('a press that leads to $to sends $calls call(s) at once', ({ action, calls }) => {
  const shop = openFakeShop({})
  preloadOpenedPage(action)
  expect(shop.calls).toHaveLength(calls)
})
