import type { ComponentType, ReactElement } from 'react'
import { PageBoundary } from '@/components/page/boundaries'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { usePersonNumber } from '@/state/session/authHooks'
import { useTheme } from '@/theme/useColors'
import { createAppStack } from './createAppStack'
import { getHeaderOptions, getPlimMagHeaderOptions } from './getHeaderOptions'
import { PlaceholderPage } from './PlaceholderPage'
import type { RootStackParamList } from './routes'
import { findRoute, getRecordKey, getRoutesIn, type Place } from './routeTable'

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

/** What a page keeps belongs to its record, and to the person who has typed it. */
const Page = ({ children, route }: LayoutProps) => {
  const person = usePersonNumber()
  // The tabs are no page: their own pages look after themselves.
  const owner = findRoute(route.name) ? person : ''
  return <PageBoundary key={`${getRecordKey(route)} ${owner}`}>{children}</PageBoundary>
}

export const screenLayout = (props: LayoutProps) => <Page {...props} />

export const useHeaderOptions = () => getHeaderOptions(useTheme(), useIsBlackFridayActive())
