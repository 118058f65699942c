import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native'
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import { getHeaderStyle, getPlimMagHeaderStyle } from '@/shop/header/headerStyles'
import { colors } from '@/theme/tokens'
import { basket, bell, type HeaderContext, shopLogo } from './header/headerCells'
import type { RootStackParamList } from './routes'
import { findRoute } from './routeTable'

type ScreenRoute = RouteProp<RootStackParamList>
type OptionsInput = { navigation: StackNavigationProp<RootStackParamList>; route: ScreenRoute }

/** The name that decides a header's pieces. */
export const getCurrentRouteNav = (route: ScreenRoute) => getFocusedRouteNameFromRoute(route) || route.name || 'Home'

const getCell = (place: 'left' | 'title' | 'right', fallback: typeof bell) => (input: OptionsInput) => {
  const cell = findRoute(getCurrentRouteNav(input.route))?.[place] ?? fallback
  return cell(input as HeaderContext)
}
export const getHeaderLeft = getCell('left', bell)
export const getHeaderTitle = getCell('title', shopLogo)
export const getHeaderRight = getCell('right', basket)

const getHeaderPieces = (input: OptionsInput): StackNavigationOptions => ({
  headerLeft: () => getHeaderLeft(input),
  headerRight: () => getHeaderRight(input),
  headerTitle: () => getHeaderTitle(input),
  title: '',
  headerTitleAlign: 'center',
  headerTransparent: false,
  headerShown: true,
})

const BlackGround = () => <View style={styles.blackGround} />

export const getHeaderOptions = (theme: 'LIGHT' | 'DARK', isBlackFriday: boolean) => (input: OptionsInput) => ({
  ...getHeaderPieces(input),
  headerStyle: getHeaderStyle(true, isBlackFriday ? 'DARK' : theme),
  headerBackground: isBlackFriday ? BlackGround : undefined,
})

export const getPlimMagHeaderOptions = () => (input: OptionsInput) => ({
  ...getHeaderPieces(input),
  headerStyle: getPlimMagHeaderStyle(),
})

const styles = StyleSheet.create({ blackGround: { flex: 1, backgroundColor: colors.black } })
