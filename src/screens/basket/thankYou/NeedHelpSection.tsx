import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { Button, ButtonStatus } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'

const CONTACTS_URL = `${BUILD_SETTINGS.hosts.PRODUCTION}/objednavka/kontakty`

export const NeedHelpSection = ({ onGoOrderDetailPress }: { onGoOrderDetailPress: () => void }) => {
  const navigation = useNavigation()
  const isLoggedIn = useIsLoggedIn()
  const { openLink } = useInAppBrowser()

  return (
    <View style={styles.section}>
      <Typography bold role="heading">
        Potřebujete s něčím poradit?
      </Typography>
      {isLoggedIn && (
        <Button status={ButtonStatus.OUTLINED} onPress={onGoOrderDetailPress}>
          Sledovat stav objednávky
        </Button>
      )}
      <Button status={ButtonStatus.OUTLINED} onPress={() => openLink(CONTACTS_URL)}>
        Chci vás kontaktovat
      </Button>
      <Button onPress={() => navigation.navigate('Home')}>Vrátit se na hlavní stránku</Button>
    </View>
  )
}

const styles = StyleSheet.create({ section: { gap: gap.gap12 } })
