import { getActionFromState, type LinkingOptions } from '@react-navigation/native'
import { getLinkingURL } from 'expo-linking'
import { useEffect } from 'react'
import { Linking, Platform } from 'react-native'
import { getStateFromLink } from './getStateFromLink'
import { returnFocus } from './returnFocus'
import type { RootStackParamList } from './routes'
import { findRoute } from './routeTable'

type ReadAction = NonNullable<LinkingOptions<RootStackParamList>['getActionFromState']>

/** A product or an office opens above whatever is open: another one can lie below. */
const getActionFromLink: ReadAction = (...link) => {
  const action = getActionFromState(...link)
  const isRecord = action?.type === 'NAVIGATE' && !!findRoute(action.payload.name)?.recordOf
  // The type knows no other action, though any is dispatched.
  return isRecord ? ({ ...action, type: 'PUSH' } as unknown as typeof action) : action
}

const linking: LinkingOptions<RootStackParamList> = {
  prefixes: ['ryxapp://'],
  getInitialURL: async () => {
    // iOS sends the link of a tapped notification half a second after the start, when a slow phone does not listen yet. So
    // this is Expo's link, which `restart` forgets.
    const link = getLinkingURL()
    // On Android, Expo keeps the link even when the customer has closed the application and opens it anew.
    return link && Platform.OS === 'android' ? Linking.getInitialURL() : link
  },
  // With its name, a link adds a page to those that are open; without, it would close them all.
  config: { initialRouteName: 'RootTabNavigator', screens: {} },
  getStateFromPath: getStateFromLink,
  getActionFromState: getActionFromLink,
}

/** How links from outside reach the navigation container. */
export const useLinks = () => {
  useEffect(returnFocus, [])
  return { linking }
}
