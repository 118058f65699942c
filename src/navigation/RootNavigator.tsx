import { useEffect } from 'react'
import { AppStack, getScreens, screenLayout, useHeaderOptions } from './AppStack'
import { findRoute } from './routeTable'
import { TabNavigator } from './TabNavigator'

const TAB_NAVIGATOR_KEY = 'TAB_NAVIGATOR_KEY'

const MODAL_OPTIONS = { presentation: 'modal', cardOverlayEnabled: false, detachPreviousScreen: true } as const

const PRELOAD_DELAY = 1000

/** Most customers go to the catalogue next: it arrives while they look at the first page. */
const useCataloguePreload = () =>
  useEffect(() => {
    const timer = setTimeout(() => findRoute('CategoryRedMenu')?.screen?.preload(), PRELOAD_DELAY)
    return () => clearTimeout(timer)
  }, [])

/** The tabs lie at the bottom; every page of this stack covers them. */
export const RootNavigator = () => {
  useCataloguePreload()
  return (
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
}
