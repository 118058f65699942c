import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import { IconHome, IconNotification } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { SETTINGS, useNotificationUnreadCount } from '@/data/notifications'
import { useIsAppRedirected } from '@/data/webConfig'
import { EmptyPlaceholderIcon, HeaderIcon } from '@/shop/header/HeaderIcon'
import { HeaderLogo } from '@/shop/header/HeaderLogo'
import { headerButtonStyles as styles } from '@/shop/header/headerStyles'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { colors } from '@/theme/tokens'

export const ReturnHomeIcon = () => {
  const navigation = useNavigation()
  return <HeaderIcon icon={IconHome} label="Moje RYX" onPress={() => navigation.navigate('UserRyx')} />
}

type NotificationButtonProps = { showEmptyIfNotLoggedIn?: boolean; onPress: () => void; isInPlimMag?: boolean }

export const NotificationButton = ({
  showEmptyIfNotLoggedIn = false,
  onPress,
  isInPlimMag = false,
}: NotificationButtonProps) => {
  const isLoggedIn = useIsLoggedIn()
  const unread = useNotificationUnreadCount(SETTINGS.ORDERS_AND_WATCHDOGS)

  if (showEmptyIfNotLoggedIn && !isLoggedIn) return <EmptyPlaceholderIcon />
  return (
    <HeaderIcon icon={IconNotification} label="Oznámení" onPress={onPress} value={unread} isInPlimMag={isInPlimMag} />
  )
}

/** Greets a guest on the home page; a signed-in customer sees the logo there. */
export const WelcomeTextForUnloggedUser = ({ onSignInPress }: { onSignInPress: () => void }) => {
  const isLoggedIn = useIsLoggedIn()
  const isBlackFriday = useIsBlackFridayActive()
  const isRedirected = useIsAppRedirected()

  if (isRedirected) return null
  if (isLoggedIn) return <HeaderLogo isLogoLeft />
  return (
    <View style={styles.welcomeText}>
      <Typography semibold color={isBlackFriday ? colors.white : undefined}>
        {'Vítejte v RYX, '}
      </Typography>
      <Typography semibold color={colors.red} onPress={onSignInPress} testID="testIDGoToLoginNavigationHeader">
        přihlásit se?
      </Typography>
    </View>
  )
}
