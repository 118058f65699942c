import { getActionFromState, type LinkingOptions } from '@react-navigation/native'
import { getStateFromLink } from './getStateFromLink'
import type { RootStackParamList } from './routes'

type ReadAction = NonNullable<LinkingOptions<RootStackParamList>['getActionFromState']>

/** A product opens above whatever is open, as it does everywhere. */
const getActionFromLink: ReadAction = (...link) => {
  const action = getActionFromState(...link)
  const isProduct = action?.type === 'NAVIGATE' && action.payload.name === 'RootProductDetail'
  // The type knows no other action, though any is dispatched.
  return isProduct ? ({ ...action, type: 'PUSH' } as unknown as typeof action) : action
}

const linking: LinkingOptions<RootStackParamList> = {
  prefixes: ['ryxapp://'],
  // With its name, a link adds a page to those that are open; without, it would close them all.
  config: { initialRouteName: 'RootTabNavigator', screens: {} },
  getStateFromPath: getStateFromLink,
  getActionFromState: getActionFromLink,
}

/** How links from outside reach the navigation container. */
export const useLinks = () => ({ linking })
