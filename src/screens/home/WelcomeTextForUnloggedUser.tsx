import { View } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { useIsAppRedirected } from '@/data/webConfig'
import { HeaderLogo } from '@/shop/header/HeaderLogo'
import { headerButtonStyles as styles, useWidthBesideTools } from '@/shop/header/headerStyles'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { colors } from '@/theme/tokens'

/** Greets a guest on the home page; a signed-in customer sees the logo there. */
export const WelcomeTextForUnloggedUser = ({ onSignInPress }: { onSignInPress: () => void }) => {
  const isLoggedIn = useIsLoggedIn()
  const isBlackFriday = useIsBlackFridayActive()
  const besideTools = useWidthBesideTools()
  const isRedirected = useIsAppRedirected()

  if (isRedirected) return null
  if (isLoggedIn) return <HeaderLogo isLogoLeft />
  return (
    <View style={[styles.welcomeText, besideTools]}>
      <Typography semibold color={isBlackFriday ? colors.white : undefined}>
        {'Vítejte v RYX, '}
      </Typography>
      <Typography semibold color={colors.red} onPress={onSignInPress} testID="testIDGoToLoginNavigationHeader">
        přihlásit se?
      </Typography>
    </View>
  )
}
