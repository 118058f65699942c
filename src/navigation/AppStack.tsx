import type { ComponentType, ReactElement } from 'react'
import { PageBoundary } from '@/components/page/boundaries'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useTheme } from '@/theme/useColors'
import { createAppStack } from './createAppStack'
import { getHeaderOptions, getPlimMagHeaderOptions } from './getHeaderOptions'
import { PlaceholderPage } from './PlaceholderPage'
import type { RootStackParamList } from './routes'
import { getRecordKey, getRoutesIn, type Place } from './routeTable'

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

type LayoutProps = { children: ReactElement; route: { name: string; params?: object } }

export const screenLayout = ({ children, route }: LayoutProps) => (
  <PageBoundary key={getRecordKey(route)}>{children}</PageBoundary>
)

export const useHeaderOptions = () => getHeaderOptions(useTheme(), useIsBlackFridayActive())
