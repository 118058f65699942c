import '../../tests/fakeShop'
import { NavigationContainer, type NavigationState, type PartialState, StackActions } from '@react-navigation/native'
import { act, screen, userEvent } from '@testing-library/react-native'
import { GlobalSwrConfig } from '@/data/GlobalSwrConfig'
import { getUserOrderDetailNavigationState } from '@/shop/order/getUserOrderDetailNavigationState'
import { openFakeShop, setLoggedIn } from '../../tests/fakeShop'
import { renderApp } from '../../tests/render'
import { getStateFromPath } from './linking'
import { navigationRef, openNestedRoute } from './openNestedRoute'
import { RootNavigator } from './RootNavigator'

type State = NavigationState | PartialState<NavigationState> | undefined

/** The open pages from the bottom up; of the tabs only the shown one. */
const getOpenPages = (state: State = navigationRef.getRootState()): string => {
  if (!state) return ''
  const isTabs = state.type === 'tab'
  const routes = isTabs ? [state.routes[state.index ?? 0]] : state.routes
  return routes
    .map((route) => (route?.state ? `${route.name}(${getOpenPages(route.state)})` : route?.name))
    .join(' ')
    .replaceAll('RootTabNavigator', 'Tabs')
}

const go = (run: () => void) => act(async () => run())

const openApplication = async () => {
  await renderApp(
    <GlobalSwrConfig>
      <NavigationContainer ref={navigationRef} onUnhandledAction={openNestedRoute}>
        <RootNavigator />
      </NavigationContainer>
    </GlobalSwrConfig>,
  )
}

beforeEach(async () => {
  openFakeShop({ 'GET 1.0/configuration': { body: {} }, 'GET 1.2/cart': { body: { items: [] } } })
  await setLoggedIn(false)
  await openApplication()
})

test('navigate returns to the topmost page of that name with new parameters, push adds one', async () => {
  await go(() => navigationRef.navigate('RootProductDetail', { item: { id: '1' } }))
  await go(() => navigationRef.dispatch(StackActions.push('RootProductDetail', { item: { id: '2' } })))
  await go(() => navigationRef.navigate('RootBasket'))
  expect(getOpenPages()).toBe('Tabs(HomeTab(Home)) RootProductDetail RootProductDetail RootBasket')

  await go(() => navigationRef.navigate('RootProductDetail', { item: { id: '3' } }))
  expect(getOpenPages()).toBe('Tabs(HomeTab(Home)) RootProductDetail RootProductDetail')
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ item: { id: '3' } })
})

test.each([
  { page: 'Search', opened: 'Tabs(SearchTab(Search))' },
  { page: 'UnAuth', opened: 'Tabs(UserTab(UnAuth))' },
  { page: 'CategoryTab', opened: 'Tabs(CategoryTab(CategoryRedMenu))' },
  { page: 'CategorySalesMenuList', opened: 'Tabs(CategoryTab(CategorySalesMenuList))' },
] as const)('$page is reached by its bare name from a page over the tabs', async ({ page, opened }) => {
  await go(() => navigationRef.navigate('RootBasket'))
  await go(() => navigationRef.navigate(page))
  expect(getOpenPages()).toBe(opened)
})

test('signing in and out swaps the account pages and closes those of the other state', async () => {
  await go(() => navigationRef.navigate('UserSignIn'))
  await setLoggedIn(true)
  expect(getOpenPages()).toBe('Tabs(UserTab(UserRyx))')

  await go(() => navigationRef.navigate('DarkModePage'))
  await setLoggedIn(false)
  expect(getOpenPages()).toBe('Tabs(UserTab(UnAuth))')

  await go(() => navigationRef.navigate('Orders'))
  expect(getOpenPages()).toBe('Tabs(UserTab(UnAuth))')
})

test('an order opened from elsewhere leads back through the orders to the account', async () => {
  await setLoggedIn(true)
  await go(() => navigationRef.navigate('WatchDogs'))
  await go(() =>
    navigationRef.navigate('RootTabNavigator', {
      screen: 'UserTab',
      params: { state: getUserOrderDetailNavigationState('o1') },
    }),
  )
  expect(getOpenPages()).toBe('Tabs(UserTab(UserRyx Orders OrderDetail))')
  await go(() => navigationRef.goBack())
  expect(getOpenPages()).toBe('Tabs(UserTab(UserRyx Orders))')
})

test('an article opened from a product stands in tabs of its own and leads back to the product', async () => {
  await go(() => navigationRef.navigate('RootProductDetail', { item: { id: '1' } }))
  const article = { screen: 'ArticleDetailWithId', params: { id: 'a1', productId: '1' } }
  await go(() => navigationRef.dispatch(StackActions.push('RootTabNavigator', { screen: 'PlimTab', params: article })))
  expect(getOpenPages()).toBe('Tabs(HomeTab(Home)) RootProductDetail Tabs(PlimTab(ArticleDetailWithId))')

  await go(() => navigationRef.goBack())
  expect(getOpenPages()).toBe('Tabs(HomeTab(Home)) RootProductDetail')
})

test('a press on the category tab always shows the menu', async () => {
  await go(() => navigationRef.navigate('SpecCategoryList', { id: '1', name: 'Notebooky' }))
  await userEvent.press(screen.getByTestId('testIDtabBarCategory'))
  expect(getOpenPages()).toBe('Tabs(CategoryTab(CategoryRedMenu))')
})

test.each([
  { link: 'RootProductDetail?id=5', opens: 'Tabs RootProductDetail', params: { item: { id: '5' } } },
  {
    link: 'SpecCategoryList?id=7&name=Mobily',
    opens: 'Tabs(CategoryTab(SpecCategoryList))',
    params: { id: '7', name: 'Mobily' },
  },
  { link: 'RootProductDetail', opens: 'Tabs(HomeTab(Home))' },
  { link: 'RootProductDetail?id=../../user', opens: 'Tabs(HomeTab(Home))' },
  { link: 'TestingPage', opens: 'Tabs(HomeTab(Home))' },
  { link: 'RootProductDetailDesc?description=<b>', opens: 'Tabs(HomeTab(Home))' },
  { link: 'toString', opens: 'Tabs(HomeTab(Home))' },
  { link: '', opens: 'Tabs(HomeTab(Home))' },
])('the link "$link" opens $opens', ({ link, opens, params }) => {
  const state = getStateFromPath(link)
  expect(getOpenPages(state)).toBe(opens)
  let route = state.routes.at(-1)
  while (route?.state) route = route.state.routes.at(-1)
  expect(route?.params).toEqual(params)
})
