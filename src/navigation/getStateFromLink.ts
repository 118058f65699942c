import type { NavigationState, PartialState } from '@react-navigation/native'
import { getPathToRoute } from './openNestedRoute'
import type { RootStackParamList } from './routes'

type State = PartialState<NavigationState>
/** Gives null for a query without what the page needs. */
type ReadParams<Params> = (query: URLSearchParams) => Params | null

const withoutParams = () => undefined

const withId =
  <Params>(make: (id: string) => Params): ReadParams<Params> =>
  (query) => {
    const id = query.get('id') ?? ''
    // The id becomes a part of a path, where a leading dot could mean another one.
    return /^[\w-][\w.-]{0,63}$/.test(id) ? make(id) : null
  }

/** The pages that a link from outside may open: those that anybody may see. */
const PUBLIC_ROUTES: { [Name in keyof RootStackParamList]?: ReadParams<RootStackParamList[Name]> } = {
  Home: withoutParams,
  Search: withoutParams,
  CategoryRedMenu: withoutParams,
  CategorySalesMenuList: withoutParams,
  // A name in the link is ignored: it would become the title of the browser's tab, and anybody can write a link.
  SpecCategoryList: withId((id) => ({ id, name: '' })),
  PlimMag: withoutParams,
  ArticleDetailWithId: withId((id) => ({ id })),
  RootProductDetail: withId((id) => ({ item: { id } })),
  RootOffice: withoutParams,
  RootOfficeDetail: withId((id) => ({ id })),
  RootBasket: withoutParams,
  RootSignIn: withoutParams,
  RootSignUp: withoutParams,
  About: withoutParams,
}

/** The route that a link opens, and its parameters. */
export const readLink = (link: string): [name: string, params?: object] => {
  const [path = '', query] = link.split(/[?#]/)
  const name = path.replace(/^\/+|\/+$/g, '')
  const readParams = Object.entries(PUBLIC_ROUTES).find(([known]) => known === name)?.[1]
  const params = readParams ? readParams(new URLSearchParams(query)) : null
  return params === null ? ['Home'] : [name, params]
}

/** "RootProductDetail?id=SI.100820-AAAAAAAAAAAAAAAA": a route's name and its parameters. What fits nothing opens the home page. */
export const getStateFromLink = (link: string): State => {
  const [name, params] = readLink(link)
  const [top = name, ...nested] = getPathToRoute(name)
  const inner = nested.reduceRight<State | undefined>(
    (state, step) => ({ routes: [{ name: step, ...(state ? { state } : { params }) }] }),
    undefined,
  )
  // The tabs lie below every page that covers them.
  return { routes: inner ? [{ name: top, state: inner }] : [{ name: 'RootTabNavigator' }, { name: top, params }] }
}
