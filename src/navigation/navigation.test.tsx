import '../../tests/openNavigation'
import { StackActions } from '@react-navigation/native'
import { fireEvent, screen, userEvent } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { noop } from '@/core/presence'
import { getUserOrderDetailNavigationState } from '@/shop/order/getUserOrderDetailNavigationState'
import { pass, setLoggedIn } from '../../tests/fakeShop'
import { followLink, getOpenPages, go, openNavigation } from '../../tests/openNavigation'
import { countBackSteps } from './countBackSteps'
import { navigationRef } from './openNestedRoute'

const expectOpen = (pages: string) => expect(getOpenPages()).toBe(pages)

const pushArticle = () => {
  const article = { screen: 'ArticleDetailWithId', params: { id: 'a1', productId: '1' } }
  navigationRef.dispatch(StackActions.push('RootTabNavigator', { screen: 'PlimTab', params: article }))
}
const openOrder = () =>
  navigationRef.navigate('RootTabNavigator', {
    screen: 'UserTab',
    params: { state: getUserOrderDetailNavigationState('o1') },
  })

beforeEach(async () => {
  jest.useFakeTimers()
  await setLoggedIn(false)
  await openNavigation()
})
afterEach(() => jest.useRealTimers())

test('navigate returns to the topmost page of that name with new parameters, push adds one', async () => {
  await go(() => navigationRef.navigate('RootProductDetail', { item: { id: '1' } }))
  await go(() => navigationRef.dispatch(StackActions.push('RootProductDetail', { item: { id: '2' } })))
  await go(() => navigationRef.navigate('RootBasket'))
  expectOpen('Tabs(HomeTab(Home)) RootProductDetail RootProductDetail RootBasket')

  await go(() => navigationRef.navigate('RootProductDetail', { item: { id: '3' } }))
  expectOpen('Tabs(HomeTab(Home)) RootProductDetail RootProductDetail')
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ item: { id: '3' } })
})

test.each([
  { page: 'Search', opened: 'Tabs(SearchTab(Search))' },
  { page: 'UnAuth', opened: 'Tabs(UserTab(UnAuth))' },
  { page: 'CategoryTab', opened: 'Tabs(CategoryTab(CategoryRedMenu))' },
  { page: 'CategorySalesMenuList', opened: 'Tabs(CategoryTab(CategorySalesMenuList))' },
  { page: 'Orders', opened: 'Tabs(HomeTab(Home)) RootBasket' },
] as const)('a guest who goes from the basket to $page sees $opened', async ({ page, opened }) => {
  await go(() => navigationRef.navigate('RootBasket'))
  await go(() => navigationRef.navigate(page))
  expectOpen(opened)
})

test('signing in and out swaps the account pages and closes those of the other state', async () => {
  await go(() => navigationRef.navigate('UserSignIn'))
  await setLoggedIn(true)
  expectOpen('Tabs(UserTab(UserRyx))')

  await go(() => navigationRef.navigate('DarkModePage'))
  await setLoggedIn(false)
  expectOpen('Tabs(UserTab(UnAuth))')
})

test('an order opened from elsewhere leads back through the orders to the account', async () => {
  await setLoggedIn(true)
  await go(() => navigationRef.navigate('WatchDogs'))
  await go(openOrder)
  expectOpen('Tabs(UserTab(UserRyx Orders OrderDetail))')
  await go(() => navigationRef.goBack())
  expectOpen('Tabs(UserTab(UserRyx Orders))')
})

test('an article opened from a product stands in tabs of its own and leads back to the product', async () => {
  await go(() => navigationRef.navigate('RootProductDetail', { item: { id: '1' } }))
  await go(pushArticle)
  expectOpen('Tabs(HomeTab(Home)) RootProductDetail Tabs(PlimTab(ArticleDetailWithId))')

  await go(() => navigationRef.goBack())
  expectOpen('Tabs(HomeTab(Home)) RootProductDetail')
})

const openCategory = (id: string) => navigationRef.navigate('SpecCategoryList', { id, name: id })
const pressTab = async (name: string) => {
  await userEvent.press(screen.getAllByText(name).at(-1) ?? screen.getByText(name))
  await pass(100)
}

test.each([
  { tab: 'Domů', opened: 'Tabs(HomeTab(Home))' },
  { tab: 'Moje RYX', opened: 'Tabs(UserTab(UserRyx))' },
  { tab: 'Kategorie', opened: 'Tabs(CategoryTab(CategoryRedMenu))' },
  { tab: 'Magazín', opened: 'Tabs(PlimTab(PlimMag))' },
  { tab: 'Hledat', opened: 'Tabs(SearchTab(Search))' },
])('"$tab" below an article of a product leads to the main tabs', async ({ tab, opened }) => {
  await setLoggedIn(true)
  await go(() => navigationRef.navigate('RootProductDetail', { item: { id: '1' } }))
  await go(pushArticle)
  await pressTab(tab)
  expectOpen(opened)
})

test.each(['About', 'Orders'] as const)(
  '"Moje RYX" leads from %s to the account home, once it is shown',
  async (page) => {
    await setLoggedIn(true)
    await go(() => navigationRef.navigate(page))
    await pressTab('Domů')
    await pressTab('Moje RYX')
    expectOpen(`Tabs(UserTab(${page}))`)
    await pressTab('Moje RYX')
    expectOpen('Tabs(UserTab(UserRyx))')
  },
)

test('a page opened in another tab leads back to where it was opened', async () => {
  await go(() => openCategory('1'))
  await pressTab('Hledat')
  await go(() => openCategory('2'))
  await go(() => navigationRef.navigate('CategoryFilter', { id: '2', name: '2' }))
  await go(() => openCategory('2'))
  expectOpen('Tabs(CategoryTab(SpecCategoryList))')
  expect(countBackSteps(navigationRef.getRootState())).toBe(2)

  await go(() => navigationRef.goBack())
  expectOpen('Tabs(SearchTab(Search))')
  await pressTab('Kategorie')
  await go(() => navigationRef.goBack())
  expectOpen('Tabs(HomeTab(Home))')
})

test('a screen reader begins a new page, returns to what was pressed, and stays at the tabs', async () => {
  const move = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation(noop)
  await pass(1000)
  const basket = { isConnected: true }
  await fireEvent.press(screen.getByRole('button', { name: 'Košík' }), { currentTarget: basket })
  await pass(1000)
  await go(() => navigationRef.goBack())
  await pass(1000)
  await pressTab('Kategorie')
  await pass(1000)
  expect(move.mock.calls).toEqual([
    [expect.objectContaining({ props: expect.objectContaining({ role: 'heading' }) }), 'focus'],
    [expect.objectContaining(basket), 'focus'],
  ])
})

test('a press on the category tab always shows the menu', async () => {
  await go(() => navigationRef.navigate('SpecCategoryList', { id: '1', name: 'Notebooky' }))
  await userEvent.press(screen.getByTestId('testIDtabBarCategory'))
  expectOpen('Tabs(CategoryTab(CategoryRedMenu))')
})

test('a link adds its page to those that are open', async () => {
  await go(() => navigationRef.navigate('RootProductDetail', { item: { id: '1' } }))
  await go(() => navigationRef.navigate('RootBasket'))
  await followLink('ryxapp://RootProductDetail?id=SI.100820-AAAAAAAAAAAAAAAA')
  expectOpen('Tabs(HomeTab(Home)) RootProductDetail RootBasket RootProductDetail')
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ item: { id: 'SI.100820-AAAAAAAAAAAAAAAA' } })

  await go(() => navigationRef.dispatch(StackActions.popToTop()))
  await go(() => navigationRef.navigate('RootOfficeDetail', { id: 'brno' }))
  await go(() => navigationRef.navigate('RootBasket'))
  await followLink('ryxapp://RootOfficeDetail?id=praha')
  expectOpen('Tabs(HomeTab(Home)) RootOfficeDetail RootBasket RootOfficeDetail')
  await followLink('ryxapp://SpecCategoryList?id=7')
  expectOpen('Tabs(CategoryTab(SpecCategoryList))')
})

test('the browser is given one entry for each step back', async () => {
  await setLoggedIn(true)
  await go(() => navigationRef.navigate('CategoryTab'))
  await go(() => navigationRef.navigate('SpecCategoryList', { id: '1', name: 'Notebooky' }))
  await go(openOrder)
  await go(() => navigationRef.navigate('RootProductDetail', { item: { id: '1' } }))
  await go(pushArticle)

  for (let steps = 5; steps >= 0; steps--) {
    expect(countBackSteps(navigationRef.getRootState())).toBe(steps)
    expect(navigationRef.canGoBack()).toBe(steps > 0)
    await go(() => navigationRef.canGoBack() && navigationRef.goBack())
  }
  await pass()
})
