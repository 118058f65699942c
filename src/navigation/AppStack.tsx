import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { type ComponentType, type ReactElement, useContext } from 'react'
import { PageBoundary } from '@/components/page/boundaries'
import { TakenEdges } from '@/components/page/SafeArea'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useHeaderHeight } from '@/shop/header/headerStyles'
import { usePersonNumber } from '@/state/session/authHooks'
import { useTheme } from '@/theme/useColors'
import { createAppStack } from './createAppStack'
import { getHeaderOptions, getPlimMagHeaderOptions } from './getHeaderOptions'
import type { RootStackParamList } from './routes'
import { findRoute, getRecordKey, getRoutesIn, type Place } from './routeTable'

/** The root stack and the stack of each tab are drawn by this one kind of navigator. */
export const AppStack = createAppStack<RootStackParamList>()

const WITHOUT_HEADER = { headerShown: false }
const BESIDE_SLIDER = { gestureResponseDistance: 15 }

/** The declared screens of one place, in the order of the table. */
export const getScreens = (place: Place) =>
  getRoutesIn(place).map(([name, { screen, header, hasSlider }]) => (
    <AppStack.Screen
      key={name}
      name={name}
      component={screen as ComponentType<object>}
      options={hasSlider ? BESIDE_SLIDER : header === 'none' ? WITHOUT_HEADER : undefined}
    />
  ))

type LayoutProps = { children: ReactElement; route: { name: string; params?: object } }

const TOP = ['top' as const]
const BOTTOM = ['bottom' as const]

/** Starts the page afresh for another record and for another customer, so that it keeps nothing of the former ones. */
const Page = ({ children, route }: LayoutProps) => {
  const person = usePersonNumber()
  const isOverTabs = useContext(BottomTabBarHeightContext) !== undefined
  const row = findRoute(route.name)
  // The tab navigator has no row: its pages start afresh by themselves.
  const owner = row ? person : ''
  return (
    <TakenEdges value={[...(row?.header === 'none' ? [] : TOP), ...(isOverTabs ? BOTTOM : [])]}>
      <PageBoundary key={`${getRecordKey(route)} ${owner}`}>{children}</PageBoundary>
    </TakenEdges>
  )
}

export const screenLayout = (props: LayoutProps) => <Page {...props} />

export const useHeaderOptions = () => {
  const height = useHeaderHeight()
  const getOptions = getHeaderOptions(height, useTheme(), useIsBlackFridayActive())
  const getMagazineOptions = getPlimMagHeaderOptions(height)
  return (input: Parameters<typeof getOptions>[0]) =>
    findRoute(input.route.name)?.header === 'magazine' ? getMagazineOptions(input) : getOptions(input)
}
