import { type ComponentType, type ReactElement, Suspense } from 'react'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useTheme } from '@/theme/useColors'
import { createAppStack } from './createAppStack'
import { getHeaderOptions, getPlimMagHeaderOptions } from './getHeaderOptions'
import { PlaceholderPage } from './PlaceholderPage'
import type { RootStackParamList } from './routes'
import { getRoutesIn, type Place } from './routeTable'

/** The root stack and the stack of each tab are drawn by this one kind of navigator. */
export const AppStack = createAppStack<RootStackParamList>()

const HEADERS = { magazine: getPlimMagHeaderOptions(), none: { headerShown: false } }

/** The declared screens of one place, in the order of the table. */
export const getScreens = (place: Place) =>
  getRoutesIn(place).map(([name, { screen, header }]) => (
    <AppStack.Screen
      key={name}
      name={name}
      component={(screen ?? PlaceholderPage) as ComponentType<object>}
      options={header && HEADERS[header]}
    />
  ))

/** Pages are loaded when they are first opened. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={null}>{children}</Suspense>
)

export const useHeaderOptions = () => getHeaderOptions(useTheme(), useIsBlackFridayActive())
