import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import {
  createNavigationContainerRef,
  NavigationContainer,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { createAppStack } from './createAppStack'

type Params = Record<string, object | undefined>
const nav = createNavigationContainerRef<Params>()
const Root = createAppStack<Params>()
const HomeStack = createAppStack<Params>()
const MenuStack = createAppStack<Params>()
const Tab = createBottomTabNavigator<Params>()

const Page = ({ route }: { route: { name: string; params?: object } }) => (
  <Text>{`${route.name} ${JSON.stringify(route.params ?? {})}`}</Text>
)
const Home = () => (
  <HomeStack.Navigator>
    <HomeStack.Screen name="Home" component={Page} />
    <HomeStack.Screen name="Article" component={Page} />
  </HomeStack.Navigator>
)
const Menu = () => (
  <MenuStack.Navigator>
    <MenuStack.Screen name="Menu" component={Page} />
    <MenuStack.Screen name="Category" component={Page} />
  </MenuStack.Navigator>
)
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="HomeTab" component={Home} />
    <Tab.Screen name="MenuTab" component={Menu} />
  </Tab.Navigator>
)
const parents: Record<string, string[]> = {
  Article: ['Tabs', 'HomeTab'],
  Category: ['Tabs', 'MenuTab'],
}

const App = ({ signedIn = false }) => (
  <NavigationContainer
    ref={nav}
    onUnhandledAction={(action) => {
      const { name, params } = (action.payload ?? {}) as { name?: string; params?: object }
      const path = action.type === 'NAVIGATE' && name ? parents[name] : undefined
      const [top, ...rest] = path && name ? [...path, name] : []
      if (top)
        nav.navigate(
          top,
          rest.reduceRight<object | undefined>((p, s) => ({ screen: s, params: p }), params),
        )
    }}
  >
    <Root.Navigator>
      <Root.Screen name="Tabs" component={Tabs} />
      <Root.Screen name="Product" component={Page} />
      <Root.Screen name="Basket" component={Page} />
      <Root.Group navigationKey={signedIn ? 'user' : 'guest'}>
        <Root.Screen name="Account" component={Page} />
      </Root.Group>
    </Root.Navigator>
  </NavigationContainer>
)

type State = NavigationState | PartialState<NavigationState> | undefined
const names = (state: State = nav.getRootState()): string =>
  (state?.routes ?? [])
    .map((r, i) => `${i === state?.index ? '*' : ''}${r.name}${r.state ? `(${names(r.state)})` : ''}`)
    .join(' ')
const go = (run: () => void) => act(async () => run())

test('navigate returns to the topmost entry with new params, push adds', async () => {
  await render(<App />)
  await go(() => nav.navigate('Product', { id: 1 }))
  await go(() => nav.dispatch(StackActions.push('Product', { id: 2 })))
  await go(() => nav.navigate('Basket'))
  expect(names()).toBe('Tabs(*HomeTab(*Home) MenuTab) Product Product *Basket')
  await go(() => nav.navigate('Product', { id: 3 }))
  expect(names()).toBe('Tabs(*HomeTab(*Home) MenuTab) Product *Product')
  expect(nav.getCurrentRoute()?.params).toEqual({ id: 3 })
  await go(() => nav.navigate('Product'))
  expect(nav.getCurrentRoute()?.params).toBeUndefined()
})

test('a nested route is reached by its bare name, mounted or not', async () => {
  await render(<App />)
  await go(() => nav.navigate('Basket'))
  await go(() => nav.navigate('Article', { id: 5 }))
  expect(names()).toBe('*Tabs(*HomeTab(Home *Article) MenuTab)')
  await go(() => nav.navigate('Basket'))
  await go(() => nav.navigate('Category', { id: 6 }))
  expect(names()).toBe('*Tabs(HomeTab(Home *Article) *MenuTab(*Category))')
  await go(() => nav.navigate('Tabs', { screen: 'MenuTab', params: { screen: 'Menu' } }))
  expect(names()).toMatch(/\*MenuTab\(/)
})

test('tab navigator pushed a second time, reset with nested state, group swap', async () => {
  const { rerender } = await render(<App />)
  await go(() => nav.dispatch(StackActions.push('Tabs', { screen: 'MenuTab' })))
  await go(() => nav.navigate('Category', { id: 1 }))
  expect(names()).toBe('Tabs(*HomeTab(*Home) MenuTab) *Tabs(HomeTab *MenuTab(Menu *Category))')
  await go(() => nav.navigate('Account'))
  await rerender(<App signedIn />)
  expect(names()).toBe('Tabs(*HomeTab(*Home) MenuTab) *Tabs(HomeTab *MenuTab(Menu *Category))')
  await go(() =>
    nav.reset({
      index: 1,
      routes: [
        {
          name: 'Tabs',
          state: {
            index: 1,
            routes: [
              { name: 'HomeTab' },
              { name: 'MenuTab', state: { routes: [{ name: 'Menu' }, { name: 'Category' }] } },
            ],
          },
        },
        { name: 'Basket' },
      ],
    }),
  )
  expect(names()).toBe('Tabs(HomeTab *MenuTab(Menu *Category)) *Basket')
  await go(() => nav.goBack())
  expect(screen.getByText('Category {}')).toBeOnTheScreen()
})
