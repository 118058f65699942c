import type { NavigationAction } from '@react-navigation/native'
import { findRoute } from './routeTable'

type Target = { name?: string; screen?: string; params?: Target }

const getPage = ({ name, screen = name, params }: Target): Target =>
  params?.screen ? getPage(params) : { name: screen, params }

/** What a page needs is on its way while the page is drawn for the first time. */
export const preloadOpenedPage = ({ payload = {} }: NavigationAction) => {
  const { name = '', params } = getPage(payload)
  try {
    findRoute(name)?.screen?.preload?.(params)
  } catch {
    // Something in the parameters is missing: the page itself will say so.
  }
}
