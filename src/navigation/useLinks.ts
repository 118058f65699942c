import type { LinkingOptions } from '@react-navigation/native'
import { getStateFromLink } from './getStateFromLink'
import type { RootStackParamList } from './routes'

const linking: LinkingOptions<RootStackParamList> = {
  prefixes: ['ryxapp://'],
  // With its name, a link adds a page to those that are open; without, it would close them all.
  config: { initialRouteName: 'RootTabNavigator', screens: {} },
  getStateFromPath: getStateFromLink,
}

/** How links from outside reach the navigation container. */
export const useLinks = () => ({ linking })
