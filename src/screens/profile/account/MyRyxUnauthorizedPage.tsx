import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { IconEmptyUserImg } from '@/components/icons/pictures'
import { Spacer } from '@/components/layout/Spacer'
import { MenuItems } from '@/components/lists/MenuItems'
import { Template } from '@/components/page/Template'
import { HiddenTitle } from '@/components/texts/HiddenTitle'
import { Typography } from '@/components/texts/Typography'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import type { ScreenProps } from '@/navigation/routes'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { SignUpButton } from '../signIn/SignUpButton'
import { getUnauthorizedInfoMenuItemsForActions } from './menus/accountMenus'
import { getInfoMenuActions } from './menus/infoMenuActions'

type MyRyxUnauthorizedPageProps = {
  onLoginPress: () => void
  onSignUpPress: () => void
  menuActions: Parameters<typeof getUnauthorizedInfoMenuItemsForActions>[0]
}

/** The account of a customer who has not signed in. */
export const MyRyxUnauthorizedPage = ({ onLoginPress, onSignUpPress, menuActions }: MyRyxUnauthorizedPageProps) => {
  const themeColors = useColors()

  return (
    <Template fullscreen animate={false}>
      <HiddenTitle title="Moje RYX" />
      <View style={[styles.header, { backgroundColor: themeColors['background-tertiary'] }]}>
        <IconEmptyUserImg color={themeColors['border-primary']} />
        <Typography style={styles.text}>
          Všechny nákupy, osobní údaje nebo reklamace přehledně na jednom místě.
        </Typography>
      </View>
      <View style={styles.content}>
        <Button onPress={onLoginPress}>Přihlásit se</Button>
        <Spacer mini />
        <SignUpButton onPress={onSignUpPress} />
        <MenuItems items={getUnauthorizedInfoMenuItemsForActions(menuActions)} />
      </View>
    </Template>
  )
}

/** The page of the route: says what the buttons do. */
export const MyRyxUnauthorizedPageContainer = ({ navigation }: ScreenProps<'UnAuth'>) => {
  const { openLink } = useInAppBrowser()

  return (
    <MyRyxUnauthorizedPage
      onLoginPress={() => navigation.navigate('UserSignIn')}
      onSignUpPress={() => navigation.navigate('UserSignUp')}
      menuActions={getInfoMenuActions(navigation.navigate, openLink)}
    />
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', padding: sizes.screenHorizontalPadding },
  text: { flex: 1, marginLeft: gap.gap16 },
  content: { padding: sizes.screenHorizontalPadding },
})
