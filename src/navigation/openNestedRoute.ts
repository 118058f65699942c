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

/** The names to open one inside the other, from the root down to a nested route. */
export const getPathToRoute = (name: string): string[] => {
  const tab = name.endsWith('Tab') ? name : TAB_OF_PLACE[findRoute(name)?.in ?? 'root']
  if (!tab) return [name]
  return tab === name ? ['RootTabNavigator', tab] : ['RootTabNavigator', tab, name]
}

/** Some account pages exist only for signed-in customers, others only for guests. */
const isDeclared = (name: string) => {
  const place = findRoute(name)?.in
  const { isLoggedIn } = useStore.getState().auth
  return place === 'customer' ? isLoggedIn : place !== 'guest' || !isLoggedIn
}

/** Pages navigate by the bare name of a route. When no open navigator knows it, this opens it through its parents. */
export const openNestedRoute = (action: Readonly<NavigationAction>) => {
  const { name, params } = (action.payload ?? {}) as { name?: string; params?: object }
  if (action.type !== 'NAVIGATE' || !name || !isDeclared(name)) return
  const [top, ...rest] = getPathToRoute(name)
  if (top !== 'RootTabNavigator') return
  const nested = rest.reduceRight<object | undefined>((inner, screen) => ({ screen, params: inner }), params)
  navigationRef.navigate(top, nested as RootStackParamList['RootTabNavigator'])
}
