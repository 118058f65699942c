import type { StackNavigationProp } from '@react-navigation/stack'
import type { ReactNode } from 'react'
import { IconHome, IconMagnifier } from '@/components/icons/icons'
import { IconPlimLogo } from '@/components/icons/logos'
import { GUEST_ONLY_ROUTES } from '@/navigation/guestOnlyRoutes'
import type { RootStackParamList, RouteName, SignInNavigationParams } from '@/navigation/routes'
import { WelcomeTextForUnloggedUser } from '@/screens/home/WelcomeTextForUnloggedUser'
import { BasketButton } from '@/shop/header/BasketButton'
import { EmptyPlaceholderIcon, HeaderIcon } from '@/shop/header/HeaderIcon'
import { HeaderLogo } from '@/shop/header/HeaderLogo'
import { colors } from '@/theme/tokens'
import { HeaderTools } from './HeaderTools'
import { NotificationButton } from './NotificationButton'

export type HeaderContext<Name extends RouteName = RouteName> = {
  navigation: StackNavigationProp<RootStackParamList>
  route: { name: Name; params: RootStackParamList[Name] }
}

/** Draws one place of a header for the route that it stands on. */
export type HeaderCell<Name extends RouteName = RouteName> = (context: HeaderContext<Name>) => ReactNode

const GO_BACK_ID = 'testIDHeaderGoBackButton'

export const none = () => null
export const emptySlot = () => <EmptyPlaceholderIcon />

export const back: HeaderCell = ({ navigation }) => <HeaderIcon onPress={navigation.goBack} testID={GO_BACK_ID} />
export const whiteBack: HeaderCell = ({ navigation }) => (
  <HeaderIcon iconColor={colors.white} onPress={navigation.goBack} testID={GO_BACK_ID} />
)
export const magazineBack: HeaderCell = ({ navigation }) => (
  <HeaderIcon isInPlimMag onPress={navigation.goBack} testID={GO_BACK_ID} />
)
/** The filter pages lead where their opener wants them to. */
export const filterBack: HeaderCell<'CategoryFilter' | 'CategorySalesFilter'> = ({ navigation, route }) => {
  const { backNavigation, onGoBack } = route.params
  const goBack = () => {
    if (backNavigation) {
      navigation.navigate({ name: backNavigation.route, params: backNavigation.args } as never)
    } else {
      navigation.goBack()
      onGoBack?.()
    }
  }
  return <HeaderIcon onPress={goBack} testID={GO_BACK_ID} />
}

const openNotifications = ({ navigation }: HeaderContext) => navigation.navigate('RootNotification')
export const bell: HeaderCell = (context) => (
  <NotificationButton showEmptyIfNotLoggedIn onPress={() => openNotifications(context)} />
)
export const magazineBell: HeaderCell = (context) => (
  <NotificationButton isInPlimMag showEmptyIfNotLoggedIn onPress={() => openNotifications(context)} />
)
export const welcome: HeaderCell = ({ navigation }) => (
  <WelcomeTextForUnloggedUser onSignInPress={() => navigation.navigate('UserSignIn')} />
)
export const leftLogo = () => <HeaderLogo isLogoLeft />
export const leftLogoWithBack = () => <HeaderLogo isLogoLeft isBackButtonVisible />

export const shopLogo = () => <HeaderLogo />
export const closingLogo: HeaderCell = ({ navigation }) => <HeaderLogo onPress={navigation.goBack} />
export const magazineLogo: HeaderCell = ({ navigation }) => (
  <HeaderLogo
    Icon={IconPlimLogo}
    iconColor={colors.white}
    isInPlim
    // `PlimMag` alone would open in the tabs of an article that was opened from a product.
    onPress={() => navigation.navigate('RootTabNavigator', { screen: 'PlimTab', params: { screen: 'PlimMag' } })}
  />
)

/** Where a customer who signs in from this header goes on: here, unless the page is for guests only. */
const getSignInParams = ({ route }: HeaderContext): SignInNavigationParams =>
  GUEST_ONLY_ROUTES.includes(route.name)
    ? { finalAddress: 'UserRyx' }
    : { finalAddress: route.name, params: route.params }

export const tools: HeaderCell = (context) => (
  <HeaderTools
    onNotificationsPress={() => openNotifications(context)}
    onComparePress={() => context.navigation.navigate('RootProductCompare')}
    onFavoritesPress={() => context.navigation.navigate('RootFavorites')}
    onBasketPress={() => context.navigation.navigate('RootBasket')}
    goToSignInPage={() => context.navigation.navigate('RootSignIn', getSignInParams(context))}
  />
)
export const basket: HeaderCell = ({ navigation }) => <BasketButton onPress={() => navigation.navigate('RootBasket')} />
/** Replaces the page, so that the way back from the basket does not lead to it. */
export const replacingBasket: HeaderCell = ({ navigation }) => (
  <BasketButton onPress={() => navigation.replace('RootBasket')} />
)
export const magazineBasket: HeaderCell = ({ navigation }) => (
  <BasketButton isInPlimMag onPress={() => navigation.navigate('RootBasket')} />
)
export const home: HeaderCell = ({ navigation }) => (
  <HeaderIcon icon={IconHome} label="Domů" onPress={() => navigation.navigate('Home')} />
)
export const search =
  (open: 'UserDeliverySearchNotes' | 'InsurancesSearch'): HeaderCell =>
  ({ navigation }) => <HeaderIcon icon={IconMagnifier} label="Vyhledat" onPress={() => navigation.navigate(open)} />
