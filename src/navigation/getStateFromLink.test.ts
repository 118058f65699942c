import '../../tests/phone'
import { findFocusedRoute } from '@react-navigation/native'
import { getStateFromLink } from './getStateFromLink'

jest.mock('./routeTable', () => ({ findRoute: (name: string) => ({ in: mockPlaces[name] }) }))
const mockPlaces: Record<string, string> = { Home: 'home', SpecCategoryList: 'category' }

const getNames = (state: ReturnType<typeof getStateFromLink> | undefined): string[] =>
  state?.routes.flatMap(({ name, state: nested }) => [name, ...getNames(nested as typeof state)]) ?? []

const PRODUCT_ID = 'SI.100820-AAAAAAAAAAAAAAAA'
const HOME = ['RootTabNavigator', 'HomeTab', 'Home']

test.each([
  [`RootProductDetail?id=${PRODUCT_ID}`, ['RootTabNavigator', 'RootProductDetail'], { item: { id: PRODUCT_ID } }],
  [
    '/SpecCategoryList?id=7&name=Ryxshop%20kon%C4%8D%C3%AD',
    ['RootTabNavigator', 'CategoryTab', 'SpecCategoryList'],
    { id: '7', name: '' },
  ],
  [
    `RootProductDetail/?utm_source=push&id=${PRODUCT_ID}#top`,
    ['RootTabNavigator', 'RootProductDetail'],
    { item: { id: PRODUCT_ID } },
  ],
  ['RootBasket?id=5', ['RootTabNavigator', 'RootBasket'], undefined],
  ['RootProductDetail', HOME, undefined],
  ['RootProductDetail?id=../../user', HOME, undefined],
  ['RootProductDetail?id=..', HOME, undefined],
  ['RootProductDetail?id=SI.1/../../user', HOME, undefined],
  ['RootProductDetailDesc?description=<b>', HOME, undefined],
  ['TestingPage', HOME, undefined],
  ['Orders', HOME, undefined],
  ['toString', HOME, undefined],
  ['', HOME, undefined],
])('the link "%s" opens %j', (link, names, params) => {
  const state = getStateFromLink(link)
  expect(getNames(state)).toEqual(names)
  expect(findFocusedRoute(state)?.params).toEqual(params)
})
