import {
  BottomTabBar,
  type BottomTabBarProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs'
import { useNavigation } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import {
  IconCategory,
  IconHome,
  IconInfo,
  IconMagazine,
  type IconProps,
  IconSearch,
  IconUser,
} from '@/components/icons/icons'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useIsAppRedirected } from '@/data/webConfig'
import { useKeyboardShown } from '@/platform/keyboard/keyboard'
import { notePress } from '@/platform/views/reader'
import { useHomePageScrollUp } from '@/screens/home/HomePageScrollUpProvider'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { colors, fonts } from '@/theme/tokens'
import { useTheme } from '@/theme/useColors'
import type { ScreenProps, TabParamList } from './routes'
import { keepToOneTab, leadBackToOpener } from './tabRouters'
import {
  CategoryStackScreen,
  MainStackScreen,
  PlimMagStackScreen,
  SearchStackScreen,
  UserStackScreen,
} from './tabStacks'

const Tab = createBottomTabNavigator<TabParamList>()

const TABS: Record<string, { label: string; icon: ComponentType<IconProps> }> = {
  HomeTab: { label: 'Domů', icon: IconHome },
  UserTab: { label: 'Moje RYX', icon: IconUser },
  CategoryTab: { label: 'Kategorie', icon: IconCategory },
  PlimTab: { label: 'Magazín', icon: IconMagazine },
  SearchTab: { label: 'Hledat', icon: IconSearch },
}

export const getTabBarIcon = (routeName: string) => {
  const Icon = TABS[routeName]?.icon ?? IconInfo
  return ({ color }: { color: string }) => (
    <View>
      <Icon size={20} color={color} />
    </View>
  )
}

/** Makes room for the keyboard. The bar's own setting for this has no effect in a browser. */
const TabBar = (props: BottomTabBarProps) => (useKeyboardShown() ? null : <BottomTabBar {...props} />)

const BlackGround = () => <View style={styles.blackGround} />

export const getScreenOptions =
  (theme: 'LIGHT' | 'DARK', isBlackFriday: boolean) =>
  ({
    route,
    navigation,
  }: {
    route: { key: string; name: string }
    navigation: { getState: () => { index: number; routes: readonly { key: string }[] } }
  }): BottomTabNavigationOptions => {
    const { index, routes } = navigation.getState()
    // Also while another page covers the tabs: the open one has to be there when the customer comes back.
    const isOpen = routes[index]?.key === route.key
    const isOnBlack = isBlackFriday || theme === 'DARK'
    return {
      headerShown: false,
      // Otherwise the Tab key of a browser leads into the pages of hidden tabs.
      sceneStyle: isOpen ? undefined : styles.hidden,
      tabBarStyle: {
        borderTopWidth: 1,
        borderTopColor: theme === 'DARK' ? colors.grayDarken2 : colors.grayLighten4,
        alignContent: 'center',
      },
      tabBarIconStyle: styles.icon,
      tabBarLabelStyle: styles.label,
      tabBarAllowFontScaling: false,
      tabBarActiveTintColor: isOnBlack ? colors.white : colors.red,
      tabBarInactiveTintColor: isOnBlack ? colors.grayLighten1 : colors.grayDarken3,
      tabBarLabelPosition: 'below-icon',
      tabBarIcon: getTabBarIcon(route.name),
      // The navigation's own button would take the second click of a double one that has closed a dialog. On Android, its
      // ripple would come on top of our fading.
      tabBarButton: (props) => <Pressable {...props} android_ripple={undefined} hitSlop={0} />,
      tabBarLabel: TABS[route.name]?.label ?? 'Domů',
      // An iPhone would be told the place of each tab in English.
      tabBarAccessibilityLabel: TABS[route.name]?.label,
      tabBarBackground: isBlackFriday ? BlackGround : undefined,
    }
  }

export const optionsHomeTab = () => ({ tabBarButtonTestID: 'testIDtabBarHome' })
export const optionsUserTab = () => ({ tabBarButtonTestID: 'testIDtabBarMyRYX' })
export const optionsCategoryTab = () => ({ tabBarButtonTestID: 'testIDtabBarCategory' })

/** A press of these tabs always shows the first page of their stack. */
const onTabPress = (open: () => void) => ({
  tabPress: (event: { preventDefault: () => void }) => {
    event.preventDefault()
    open()
  },
})

export const useCategoryListeners = () => {
  const { navigate } = useNavigation()
  return onTabPress(() => navigate('CategoryTab', { screen: 'CategoryRedMenu' }))
}

export const usePlimListeners = () => {
  const { navigate } = useNavigation()
  return onTabPress(() => navigate('PlimTab', { screen: 'PlimMag' }))
}

export const useUserListeners = () => {
  const { navigate } = useNavigation()
  return onTabPress(() => navigate('UserTab', { screen: 'UnAuth' }))
}

/** The account is shown as it was left; a second press leads to its home, also when that was never opened. */
export const useAccountListeners = () => {
  const { navigate } = useNavigation()
  return ({ navigation }: { navigation: { isFocused: () => boolean } }) =>
    navigation.isFocused() ? onTabPress(() => navigate('UserTab', { screen: 'UserRyx' })) : {}
}

export const TabNavigator = ({ navigation, route }: ScreenProps<'RootTabNavigator'>) => {
  const theme = useTheme()
  const isBlackFriday = useIsBlackFridayActive()
  const isLoggedIn = useIsLoggedIn()
  const isRedirected = useIsAppRedirected()
  const { homeTabListeners } = useHomePageScrollUp()
  const categoryListeners = useCategoryListeners()
  const plimListeners = usePlimListeners()
  const userListeners = useUserListeners()
  const accountListeners = useAccountListeners()
  // An article opened from a product stands in tabs of its own; going back from there returns to the product.
  const isBottomOfStack = navigation.getState().routes[0]?.key === route.key

  return (
    <Tab.Navigator
      screenOptions={getScreenOptions(theme, isBlackFriday)}
      tabBar={(props) => <TabBar {...props} />}
      backBehavior={isBottomOfStack ? 'firstRoute' : 'none'}
      UNSTABLE_router={isBottomOfStack ? leadBackToOpener : keepToOneTab}
      screenListeners={{ tabPress: () => notePress('TAB') }}
    >
      <Tab.Screen name="HomeTab" component={MainStackScreen} options={optionsHomeTab} listeners={homeTabListeners} />
      {!isRedirected && (
        <>
          <Tab.Screen
            name="UserTab"
            component={UserStackScreen}
            options={optionsUserTab}
            listeners={isLoggedIn ? accountListeners : userListeners}
          />
          <Tab.Screen
            name="CategoryTab"
            component={CategoryStackScreen}
            options={optionsCategoryTab}
            listeners={categoryListeners}
          />
          <Tab.Screen name="PlimTab" component={PlimMagStackScreen} listeners={plimListeners} />
          <Tab.Screen name="SearchTab" component={SearchStackScreen} />
        </>
      )}
    </Tab.Navigator>
  )
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  icon: { height: 24, width: 20 },
  label: { fontFamily: fonts.SemiBold, fontWeight: 'normal', fontSize: 11, lineHeight: 14, userSelect: 'none' },
  blackGround: { flex: 1, backgroundColor: colors.black },
})
