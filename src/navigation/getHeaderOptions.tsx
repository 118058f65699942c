import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native'
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { PartBoundary } from '@/components/page/boundaries'
import { useScreenStatusBar } from '@/platform/frame/statusBar'
import { getHeaderStyle, getPlimMagHeaderStyle } from '@/shop/header/headerStyles'
import { colors } from '@/theme/tokens'
import { HeaderTitle } from './header/HeaderTitle'
import { back, basket, bell, type HeaderContext, shopLogo } from './header/headerCells'
import type { RootStackParamList } from './routes'
import { findRoute, getRecordKey } from './routeTable'

type ScreenRoute = RouteProp<RootStackParamList>
type OptionsInput = { navigation: StackNavigationProp<RootStackParamList>; route: ScreenRoute }

/** The name that decides a header's pieces. */
export const getCurrentRouteNav = (route: ScreenRoute) => getFocusedRouteNameFromRoute(route) || route.name || 'Home'

const getRow = ({ route }: OptionsInput) => findRoute(getCurrentRouteNav(route))

export const getHeaderLeft = (input: OptionsInput) => {
  const { left = back } = getRow(input) ?? { left: bell }
  return left(input as HeaderContext)
}
export const getHeaderRight = (input: OptionsInput) => (getRow(input)?.right ?? basket)(input as HeaderContext)
export const getHeaderTitle = (input: OptionsInput) => {
  const { title = shopLogo, header } = getRow(input) ?? {}
  return typeof title === 'string' ? (
    <HeaderTitle title={title} color={header === 'magazine' ? colors.white : undefined} />
  ) : (
    title(input as HeaderContext)
  )
}

type HeaderPartProps = OptionsInput & { draw: (input: OptionsInput) => ReactNode }

const Drawn = ({ draw, navigation, route }: HeaderPartProps) => <>{draw({ navigation, route })}</>

/** The navigator draws a header anew whenever it measures one: a component of its own is not drawn with it. */
const HeaderPart = (props: HeaderPartProps) => (
  <PartBoundary name={`A part of the header of ${props.route.name}`}>
    <Drawn {...props} />
  </PartBoundary>
)

const getHeaderPieces = (input: OptionsInput): StackNavigationOptions => {
  const drawWith = (draw: HeaderPartProps['draw']) => () => (
    <HeaderPart key={getRecordKey(input.route)} draw={draw} {...input} />
  )
  return {
    headerLeft: drawWith(getHeaderLeft),
    headerRight: drawWith(getHeaderRight),
    headerTitle: drawWith(getHeaderTitle),
    title: '',
    headerTitleAlign: 'center',
    // An iPhone would keep room for the name of the page before beside the arrow, and cut the title.
    headerBackButtonDisplayMode: 'minimal',
    headerTransparent: false,
    headerShown: true,
    cardStyle: styles.card,
  }
}

const BlackGround = () => <View style={styles.blackGround} />

export const getHeaderOptions =
  (height: number, theme: 'LIGHT' | 'DARK', isBlackFriday: boolean) => (input: OptionsInput) => ({
    ...getHeaderPieces(input),
    headerStyle: getHeaderStyle(height, true, isBlackFriday ? 'DARK' : theme),
    headerBackground: isBlackFriday ? BlackGround : undefined,
  })

const MagazineGround = () => {
  useScreenStatusBar('light', colors.redDarken2)
  return <View style={styles.magazineGround} />
}

export const getPlimMagHeaderOptions = (height: number) => (input: OptionsInput) => ({
  ...getHeaderPieces(input),
  headerStyle: getPlimMagHeaderStyle(height),
  headerBackground: MagazineGround,
})

const styles = StyleSheet.create({
  blackGround: { flex: 1, backgroundColor: colors.black },
  magazineGround: { flex: 1, backgroundColor: colors.redDarken2 },
  // In a browser a page as high as the window would otherwise grow with its content, and its lists would not scroll.
  card: { flex: 1, overflow: 'hidden' },
})
