import { useIsLoggedIn } from '@/state/session/authHooks'
import { AppStack, getScreens, screenLayout, useHeaderOptions } from './AppStack'
import type { Place } from './routeTable'

const StandardStack = ({ place }: { place: Place }) => (
  <AppStack.Navigator screenOptions={useHeaderOptions()} screenLayout={screenLayout}>
    {getScreens(place)}
  </AppStack.Navigator>
)

export const MainStackScreen = () => <StandardStack place="home" />
export const CategoryStackScreen = () => <StandardStack place="category" />
export const PlimMagStackScreen = () => <StandardStack place="magazine" />
export const SearchStackScreen = () => <StandardStack place="search" />

/** Signing in or out changes which pages exist, and so closes those of the other state by itself. */
export const UserStackScreen = () => {
  const isLoggedIn = useIsLoggedIn()

  return (
    <AppStack.Navigator screenOptions={useHeaderOptions()} screenLayout={screenLayout}>
      {getScreens(isLoggedIn ? 'customer' : 'guest')}
      <AppStack.Group navigationKey={isLoggedIn ? 'user' : 'guest'}>{getScreens('account')}</AppStack.Group>
    </AppStack.Navigator>
  )
}
