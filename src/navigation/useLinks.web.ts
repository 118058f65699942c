import type { LinkingOptions } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { followBrowserHistory } from './followBrowserHistory'
import { getStateFromLink } from './getStateFromLink'
import type { RootStackParamList } from './routes'
import { findRoute } from './routeTable'

// The navigation's own way would write the parameters of the open page into the address.
const linking: LinkingOptions<RootStackParamList> = { enabled: false, prefixes: [] }

// The page's chunk arrives while the rest of the application still starts.
findRoute(location.pathname.slice(1))?.screen?.preload()

/** The address is read once, at the start; from then on it tells nothing of the open page. */
export const useLinks = () => {
  const [initialState] = useState(() => getStateFromLink(location.pathname + location.search))
  useEffect(followBrowserHistory, [])
  return { linking, initialState }
}
