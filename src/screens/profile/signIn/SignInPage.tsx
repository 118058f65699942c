import { Layout } from '@/components/page/LoadingLayout'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { useIsInProgressLogin, useLogin, useLoginExternal } from '@/state/session/authHooks'
import { gap } from '@/theme/tokens'
import { AppleButton, FacebookButton, GoogleButton, MojeIdButton } from './outsideButtons'
import { SignInForm } from './SignInForm'
import { SignUpButton } from './SignUpButton'
import { useForwarding } from './useForwarding'

const SignInContent = ({ onSignUpPress }: { onSignUpPress: () => void }) => {
  const login = useLogin()

  return (
    <Layout isDone={!useIsInProgressLogin()} hasDelay={false} testID="testIDSignInPage">
      <Template padding fullscreen scrollable>
        <SignInForm onSubmit={({ username, password }) => login(username, password)} />
        <Typography center marginTop={gap.gap16} marginBottom={gap.gap4}>
          nebo
        </Typography>
        <FacebookButton />
        <GoogleButton />
        <MojeIdButton loginExternal={useLoginExternal()} />
        <AppleButton />
        <SignUpButton onPress={onSignUpPress} />
      </Template>
    </Layout>
  )
}

/** Opened above a page that needs a signed-in customer, and leads back to it. */
export const RootSignInPage = ({ navigation, route }: ScreenProps<'RootSignIn'>) => {
  useForwarding(route.params)
  return <SignInContent onSignUpPress={() => navigation.navigate('RootSignUp', route.params)} />
}

/** The account's own sign-in: once a customer is signed in, the account takes its place. */
export const UserSignInPage = ({ navigation }: ScreenProps<'UserSignIn'>) => (
  <SignInContent onSignUpPress={() => navigation.navigate('UserSignUp')} />
)
