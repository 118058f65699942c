import { createNavigationContainerRef, type NavigationAction } from '@react-navigation/native'
import { useStore } from '@/state/store/useStore'
import type { RootStackParamList, TabParamList } from './routes'
import { findRoute, type Place } from './routeTable'

export const navigationRef = createNavigationContainerRef<RootStackParamList>()

const TAB_OF_PLACE: Partial<Record<Place, keyof TabParamList>> = {
  home: 'HomeTab',
  category: 'CategoryTab',
  magazine: 'PlimTab',
  search: 'SearchTab',
  customer: 'UserTab',
  guest: 'UserTab',
  account: 'UserTab',
}

/** The tabs and their pages seen from the root: the way that leads to a nested route. */
export const getPathToRoute = (name: string): string[] => {
  const tab = name.endsWith('Tab') ? name : TAB_OF_PLACE[findRoute(name)?.in ?? 'root']
  if (!tab) return [name]
  return tab === name ? ['RootTabNavigator', tab] : ['RootTabNavigator', tab, name]
}

/** The account pages of the other sign-in state do not exist now. */
const isDeclared = (name: string) => {
  const place = findRoute(name)?.in
  const { isLoggedIn } = useStore.getState().auth
  return place === 'customer' ? isLoggedIn : place !== 'guest' || !isLoggedIn
}

/** Pages name nested routes alone; what no open navigator knows is opened through its parents. */
export const openNestedRoute = (action: Readonly<NavigationAction>) => {
  const { name, params } = (action.payload ?? {}) as { name?: string; params?: object }
  if (action.type !== 'NAVIGATE' || !name || !isDeclared(name)) return
  const [top, ...rest] = getPathToRoute(name)
  if (top !== 'RootTabNavigator') return
  const nested = rest.reduceRight<object | undefined>((inner, screen) => ({ screen, params: inner }), params)
  navigationRef.navigate(top, nested as RootStackParamList['RootTabNavigator'])
}
