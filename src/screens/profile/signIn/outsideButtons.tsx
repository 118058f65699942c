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

type LoginExternal = ReturnType<typeof useLoginExternal>

const signInOutside = async ({ name, ask, errorText, cancelText }: OutsideService, loginExternal: LoginExternal) => {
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

type ServiceButtonProps = {
  service: OutsideService
  loginExternal: LoginExternal
  title: string
  titleColor?: string
  logo: ReactNode
  ground: string
}

const ServiceButton = ({
  service,
  loginExternal,
  title,
  titleColor = colors.white,
  logo,
  ground,
}: ServiceButtonProps) => {
  const { run: signIn } = useSingleRun(() => signInOutside(service, loginExternal))
  return (
    <Button
      shouldResetVariant={false}
      onPress={signIn}
      style={[styles.button, { backgroundColor: ground }, service === GOOGLE && styles.outlined]}
    >
      <View style={styles.content}>
        {logo}
        <Typography semibold color={titleColor}>
          {title}
        </Typography>
      </View>
    </Button>
  )
}

export const FacebookButton = ({ title = 'Přihlásit přes Facebook' }: { title?: string }) => (
  <ServiceButton
    service={FACEBOOK}
    loginExternal={useLoginExternal()}
    title={title}
    logo={<IconFacebook />}
    ground={colors.facebook}
  />
)

export const GoogleButton = ({ title = 'Přihlásit přes Google' }: { title?: string }) => (
  <ServiceButton
    service={GOOGLE}
    loginExternal={useLoginExternal()}
    title={title}
    titleColor={colors.black}
    logo={<IconGoogle />}
    ground={colors.white}
  />
)

export const MojeIdButton = ({ loginExternal }: { loginExternal: LoginExternal }) => (
  <ServiceButton
    service={MOJE_ID}
    loginExternal={loginExternal}
    title="Přihlásit přes mojeID"
    logo={<IconMojeId />}
    ground={colors.grayDarken2}
  />
)

/** Nothing on a phone that does not support signing in with Apple. */
export const AppleButton = ({ title = 'Přihlásit se pomocí Apple' }: { title?: string }) => {
  const loginExternal = useLoginExternal()
  return (
    appleSignIn.isSupported() && (
      <ServiceButton
        service={APPLE}
        loginExternal={loginExternal}
        title={title}
        logo={<IconApple color={colors.white} />}
        ground={colors.black}
      />
    )
  )
}

const styles = StyleSheet.create({
  button: { marginTop: 10 },
  outlined: { borderWidth: 1, borderColor: colors.black },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: gap.gap8 },
})
