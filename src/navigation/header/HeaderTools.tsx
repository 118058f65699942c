import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { IconBasket, IconCompare, IconHeart, IconNotification, type IconProps } from '@/components/icons/icons'
import { RoundBadge } from '@/components/notices/badges'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useFavoritesDataInContext } from '@/data/FavoritesProvider'
import { SETTINGS, useNotificationUnreadCount } from '@/data/notifications'
import { useIsAppRedirected } from '@/data/webConfig'
import { useCartCount } from '@/shop/cart/useCart'
import { useCompareDataCount } from '@/shop/comparison/comparison'
import { useNavigationHeaderIconColor } from '@/shop/header/HeaderLogo'
import { useIsLoggedIn } from '@/state/session/authHooks'
import type { ColorTable } from '@/theme/colorTokens'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type HeaderToolsProps = {
  onNotificationsPress: () => void
  onComparePress: () => void
  onFavoritesPress: () => void
  onBasketPress: () => void
  goToSignInPage: () => void
}

export const getHeaderIconColor = (
  isInPlimMag: boolean,
  isLoggedIn: boolean,
  themeColors: ColorTable,
  count: number | undefined,
  isBlackFriday: boolean,
) => {
  if (isInPlimMag) return colors.white
  if (!isLoggedIn || !count) return colors.grayDarken1
  return isBlackFriday ? colors.white : themeColors['icon-header-right']
}

type ToolProps = {
  icon: ComponentType<IconProps>
  label: string
  color: string
  count?: number | string
  onPress: () => void
  testID?: string
}

const Tool = ({ icon: Icon, label, color, count = 0, onPress, testID }: ToolProps) => (
  <Pressable
    onPress={onPress}
    style={styles.tool}
    role="button"
    aria-label={count ? `${label}, ${count}` : label}
    testID={testID}
  >
    <Icon size={20} color={color} />
    <RoundBadge count={count} style={styles.badge} />
  </Pressable>
)

type CustomerToolProps = Omit<ToolProps, 'color' | 'count'> & { count: number | undefined; goToSignInPage: () => void }

/** A tool of the signed-in customer: grey for a guest, whom it leads to signing in. */
const CustomerTool = ({ count, onPress, goToSignInPage, ...tool }: CustomerToolProps) => {
  const isLoggedIn = useIsLoggedIn()
  const isBlackFriday = useIsBlackFridayActive()
  const color = getHeaderIconColor(false, isLoggedIn, useColors(), count, isBlackFriday)
  return <Tool {...tool} color={color} count={count} onPress={isLoggedIn ? onPress : goToSignInPage} />
}

type CustomerButtonProps = { onPress: () => void; goToSignInPage: () => void }

const NotificationButtonInHeaderTools = (props: CustomerButtonProps) => {
  const unread = useNotificationUnreadCount(SETTINGS.ORDERS_AND_WATCHDOGS)
  return <CustomerTool icon={IconNotification} label="Oznámení" count={unread} {...props} />
}

const CompareButtonInHeaderTools = (props: CustomerButtonProps) => (
  <CustomerTool icon={IconCompare} label="Porovnání" count={useCompareDataCount()} {...props} />
)

const FavoritesButtonInHeaderTools = (props: CustomerButtonProps) => {
  const { data } = useFavoritesDataInContext()
  return <CustomerTool icon={IconHeart} label="Oblíbené" count={data?.productsCount} {...props} />
}

const BasketButtonInHeaderTools = ({ onPress }: { onPress: () => void }) => {
  const { cartItemsCount, isInvalidItemIncluded } = useCartCount()
  return (
    <Tool
      icon={IconBasket}
      label="Košík"
      color={useNavigationHeaderIconColor()}
      count={isInvalidItemIncluded ? '!' : cartItemsCount}
      onPress={onPress}
      testID="testIDBasketIcon"
    />
  )
}

export const HeaderTools = ({
  onNotificationsPress,
  onComparePress,
  onFavoritesPress,
  onBasketPress,
  goToSignInPage,
}: HeaderToolsProps) => {
  if (useIsAppRedirected()) return null
  return (
    <View style={styles.row}>
      <NotificationButtonInHeaderTools onPress={onNotificationsPress} goToSignInPage={goToSignInPage} />
      <CompareButtonInHeaderTools onPress={onComparePress} goToSignInPage={goToSignInPage} />
      <FavoritesButtonInHeaderTools onPress={onFavoritesPress} goToSignInPage={goToSignInPage} />
      <BasketButtonInHeaderTools onPress={onBasketPress} />
    </View>
  )
}

// The room between and around the icons belongs to them, so that a finger hits them.
const ASIDE = gap.gap18 / 2
const ABOVE = 12

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginRight: 16 - ASIDE },
  tool: { paddingHorizontal: ASIDE, paddingVertical: ABOVE },
  badge: { top: ABOVE - 7, right: ASIDE - 12 },
})
