import { AppStack, getScreens, screenLayout, useHeaderOptions } from './AppStack'
import { TabNavigator } from './TabNavigator'

const TAB_NAVIGATOR_KEY = 'TAB_NAVIGATOR_KEY'

const MODAL_OPTIONS = { presentation: 'modal', cardOverlayEnabled: false, detachPreviousScreen: true } as const

/** The tabs lie at the bottom; every page of this stack covers them. */
export const RootNavigator = () => (
  <AppStack.Navigator screenOptions={useHeaderOptions()} screenLayout={screenLayout}>
    <AppStack.Screen
      name="RootTabNavigator"
      component={TabNavigator}
      navigationKey={TAB_NAVIGATOR_KEY}
      options={{ headerShown: false }}
    />
    {getScreens('root')}
    <AppStack.Group screenOptions={MODAL_OPTIONS}>{getScreens('modal')}</AppStack.Group>
    {getScreens('basket')}
    {getScreens('product')}
    {getScreens('signIn')}
  </AppStack.Navigator>
)
