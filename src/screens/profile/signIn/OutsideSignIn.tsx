import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { log } from '@/core/log'
import { Popup } from '@/core/Popup'
import { useSingleRun } from '@/core/useSingleRun'
import { appleSignIn } from '@/platform/signIn/apple'
import { useLoginExternal } from '@/state/session/authHooks'
import { colors, gap } from '@/theme/tokens'
import { APPLE, FACEBOOK, GOOGLE, MOJE_ID, type OutsideService } from './outsideServices'
import { IconApple, IconFacebook, IconGoogle, IconMojeId } from './serviceLogos'

type ServiceButton = { service: OutsideService; title: string; logo: ReactNode; ground: string; titleColor?: string }

const BUTTONS: ServiceButton[] = [
  { service: FACEBOOK, title: 'Přihlásit přes Facebook', logo: <IconFacebook />, ground: colors.facebook },
  {
    service: GOOGLE,
    title: 'Přihlásit přes Google',
    logo: <IconGoogle />,
    ground: colors.white,
    titleColor: colors.black,
  },
  { service: MOJE_ID, title: 'Přihlásit přes mojeID', logo: <IconMojeId />, ground: colors.grayDarken2 },
  {
    service: APPLE,
    title: 'Přihlásit se pomocí Apple',
    logo: <IconApple color={colors.white} />,
    ground: colors.black,
  },
]

const useOutsideSignIn = () => {
  const loginExternal = useLoginExternal()

  return async ({ name, ask, errorText, cancelText }: OutsideService) => {
    const credential = await ask().catch((failure) => {
      void log.error(`Could not login with ${name}`, failure)
      Popup.show(errorText)
    })
    if (credential === null && cancelText) {
      Popup.show(cancelText)
    }
    if (!credential) return

    const { token, service, names } = credential
    if (!token) {
      void log.warn(`Missing access token of ${name}`)
      return
    }
    const result = await loginExternal(token, service, names)
    if (!result.ok && result.error) {
      Popup.show(result.error, 'LONG')
    }
  }
}

export const OutsideSignIn = () => {
  const { run: signIn } = useSingleRun(useOutsideSignIn())

  return BUTTONS.filter(({ service }) => service !== APPLE || appleSignIn.isSupported()).map(
    ({ service, title, logo, ground, titleColor = colors.white }) => (
      <Button
        key={service.name}
        shouldResetVariant={false}
        onPress={() => signIn(service)}
        style={[styles.button, { backgroundColor: ground }, service === GOOGLE && styles.outlined]}
      >
        <View style={styles.content}>
          {logo}
          <Typography semibold color={titleColor}>
            {title}
          </Typography>
        </View>
      </Button>
    ),
  )
}

const styles = StyleSheet.create({
  button: { marginTop: 10 },
  outlined: { borderWidth: 1, borderColor: colors.black },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: gap.gap8 },
})
