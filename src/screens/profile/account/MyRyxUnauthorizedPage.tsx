import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { IconEmptyUserImg } from '@/components/icons/pictures'
import { Spacer } from '@/components/layout/Spacer'
import { MenuItems } from '@/components/lists/MenuItems'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import type { ScreenProps } from '@/navigation/routes'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { SignUpButton } from '../signIn/SignUpButton'
import { getUnauthorizedInfoMenuItemsForActions } from './menus/accountMenus'
import { getInfoMenuActions } from './menus/infoMenuActions'

/** The account of a customer who has not signed in. */
export const MyRyxUnauthorizedPage = ({ navigation }: ScreenProps<'UnAuth'>) => {
  const themeColors = useColors()
  const { openLink } = useInAppBrowser()

  return (
    <Template fullscreen animate={false}>
      <View style={[styles.header, { backgroundColor: themeColors['background-tertiary'] }]}>
        <IconEmptyUserImg color={themeColors['border-primary']} />
        <Typography style={styles.text}>
          Všechny nákupy, osobní údaje nebo reklamace přehledně na jednom místě.
        </Typography>
      </View>
      <View style={styles.content}>
        <Button onPress={() => navigation.navigate('UserSignIn')}>Přihlásit se</Button>
        <Spacer mini />
        <SignUpButton onPress={() => navigation.navigate('UserSignUp')} />
        <MenuItems items={getUnauthorizedInfoMenuItemsForActions(getInfoMenuActions(navigation.navigate, openLink))} />
      </View>
    </Template>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', padding: sizes.screenHorizontalPadding },
  text: { flex: 1, marginLeft: gap.gap16 },
  content: { padding: sizes.screenHorizontalPadding },
})
