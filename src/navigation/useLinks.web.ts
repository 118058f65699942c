import type { LinkingOptions } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { storeRestoration } from '@/state/store/useStore'
import { followBrowserHistory } from './followBrowserHistory'
import { getStateFromLink, readLink } from './getStateFromLink'
import { returnFocus } from './returnFocus'
import type { RootStackParamList } from './routes'
import { findRoute } from './routeTable'

// The navigation's own way would write the parameters of the open page into the address.
const linking: LinkingOptions<RootStackParamList> = { enabled: false, prefixes: [] }

const link = location.pathname + location.search
const [name, params] = readLink(link)
// Loads the page and its data while the application is drawn for the first time.
void storeRestoration.then(() => findRoute(name)?.screen?.preload?.(params))

/** The address is read once, at the start; from then on it tells nothing of the open page. */
export const useLinks = () => {
  const [initialState] = useState(() => getStateFromLink(link))
  useEffect(followBrowserHistory, [])
  useEffect(returnFocus, [])
  return { linking, initialState }
}
