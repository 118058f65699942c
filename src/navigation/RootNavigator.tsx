import { Platform } from 'react-native'
import { AppStack, getScreens, screenLayout, useHeaderOptions } from './AppStack'
import { TabNavigator } from './TabNavigator'

const TAB_NAVIGATOR_KEY = 'TAB_NAVIGATOR_KEY'

const MODAL_OPTIONS = { presentation: 'modal', cardOverlayEnabled: false, detachPreviousScreen: true } as const

/** On an iPhone a modal page is a sheet below the status bar: its header gets the height that the navigator gives it there. */
const MODAL_HEADER = Platform.select({ ios: { height: undefined } })

/** The tabs lie at the bottom; every page of this stack covers them. */
export const RootNavigator = () => {
  const getOptions = useHeaderOptions()
  return (
    <AppStack.Navigator
      // Set for each page: one without it becomes a sheet when it opens above a sheet.
      screenOptions={(input) => ({ ...getOptions(input), presentation: 'card' })}
      screenLayout={screenLayout}
    >
      <AppStack.Screen
        name="RootTabNavigator"
        component={TabNavigator}
        navigationKey={TAB_NAVIGATOR_KEY}
        options={{ headerShown: false }}
      />
      {getScreens('root')}
      <AppStack.Group
        screenOptions={(input) => ({ ...MODAL_OPTIONS, headerStyle: [getOptions(input).headerStyle, MODAL_HEADER] })}
      >
        {getScreens('modal')}
      </AppStack.Group>
      {getScreens('basket')}
      {getScreens('product')}
      {getScreens('signIn')}
    </AppStack.Navigator>
  )
}
