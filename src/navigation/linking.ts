import type { LinkingOptions, NavigationState, PartialState } from '@react-navigation/native'
import { getPathToRoute } from './openNestedRoute'
import type { RootStackParamList, RouteName } from './routes'

type Query = URLSearchParams
type Params = object | undefined

const getId = (query: Query, name = 'id') => {
  const id = query.get(name) ?? ''
  return /^[\w.-]{1,64}$/.test(id) ? id : null
}
const getText = (query: Query, name: string) => (query.get(name) ?? '').slice(0, 100)
const withId =
  (make: (id: string, query: Query) => Params) =>
  (query: Query): Params | null => {
    const id = getId(query)
    return id === null ? null : make(id, query)
  }
const plain = () => undefined

/** The pages that anybody may open from outside. Each checks its parameters; without them it gives null. */
const PUBLIC_LINKS: { [Name in RouteName]?: (query: Query) => Params | null } = {
  Home: plain,
  Search: plain,
  CategoryRedMenu: plain,
  CategorySalesMenuList: plain,
  SpecCategoryList: withId((id, query) => ({ id, name: getText(query, 'name') })),
  PlimMag: plain,
  ArticleDetailWithId: withId((id) => ({ id })),
  RootProductDetail: withId((id) => ({ item: { id } })),
  RootOffice: plain,
  RootOfficeDetail: withId((id) => ({ id })),
  RootNotification: plain,
  RootBasket: plain,
  RootFavorites: plain,
  RootProductCompare: plain,
  RootSignIn: plain,
  RootSignUp: plain,
  UserRyx: plain,
  UnAuth: plain,
  Orders: plain,
  OrderDetail: withId((id) => ({ order: { id } })),
  About: plain,
}

type State = PartialState<NavigationState>

const isPublic = (name: string): name is keyof typeof PUBLIC_LINKS => Object.hasOwn(PUBLIC_LINKS, name)

/** "ryxapp://RootProductDetail?id=5": a route's name and its parameters. What fits nothing opens the home page. */
export const getStateFromPath = (path: string): State => {
  const [name = '', query = ''] = path.replace(/^\/+/, '').split('?')
  const params = isPublic(name) ? PUBLIC_LINKS[name]?.(new URLSearchParams(query)) : null
  const [target, targetParams] = params === null ? ['Home', undefined] : [name, params]
  const way = getPathToRoute(target)
  const opened = way.reduceRight<State | undefined>(
    (state, step, depth) => ({
      routes: [{ name: step, ...(depth === way.length - 1 ? { params: targetParams } : { state }) }],
    }),
    undefined,
  )
  // The tabs always lie below a page of the root stack.
  return way.length === 1
    ? { routes: [{ name: 'RootTabNavigator' }, ...(opened?.routes ?? [])] }
    : (opened ?? { routes: [] })
}

export const linking: LinkingOptions<RootStackParamList> = {
  prefixes: ['ryxapp://'],
  getStateFromPath,
  // The address of the browser tells nothing of the open page, so a reload starts at the home page.
  getPathFromState: () => '/',
}
