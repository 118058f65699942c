import type { NavigationAction } from '@react-navigation/native'
import { navigationRef } from './openNestedRoute'
import { findRoute, getRecordKey } from './routeTable'

type Target = { name?: string; screen?: string; params?: Target }
type OpenRoute = { name: string; params?: object; state?: { routes: OpenRoute[] } }

const getPage = ({ name, screen = name, params }: Target): Target =>
  params?.screen ? getPage(params) : { name: screen, params }

const getOpenRoutes = (routes: OpenRoute[] = []): OpenRoute[] =>
  routes.flatMap((route) => [route, ...getOpenRoutes(route.state?.routes)])

/** An open page has its answers already, so nothing has to be loaded for it. */
const isOpen = (name: string, params?: object) => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined
  const record = getRecordKey({ name, params })
  return getOpenRoutes(state?.routes as OpenRoute[] | undefined).some(
    (route) => route.name === name && getRecordKey(route) === record,
  )
}

/** Starts loading what a page needs before the page is drawn for the first time. */
export const preloadOpenedPage = ({ payload = {} }: NavigationAction) => {
  const { name = '', params } = getPage(payload)
  try {
    if (!isOpen(name, params)) {
      findRoute(name)?.screen?.preload?.(params)
    }
  } catch {
    // Something in the parameters is missing: the page itself will say so.
  }
}
