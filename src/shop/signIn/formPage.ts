import { useNavigation } from '@react-navigation/native'
import { useLeaving } from '@/components/page/useLeaving'
import { Popup } from '@/core/Popup'
import { handleResponse, type StatusResult } from '@/core/results'
import type { ScreenProps, SignInNavigationParams } from '@/navigation/routes'
import { useIsLoggedIn } from '@/state/session/authHooks'

// For pages on which anybody may write, but only a signed-in customer can send. The sign-in lies above the form, so what
// was typed is still there afterwards.

type Navigation = ScreenProps<'RootSignIn'>['navigation']

/**
 * Covers the page with the sign-in, which leads back to it unless another target is given. It is pushed, because `navigate`
 * would return to a sign-in page that was left open below, and close this page on the way.
 */
export const useSigningIn = (target?: SignInNavigationParams) => {
  const navigation = useNavigation<Navigation>()
  return () => {
    // A second press would open it twice.
    if (navigation.isFocused()) {
      navigation.push('RootSignIn', target)
    }
  }
}

/** What a page does with its form: sends it and leaves, or says why not. Whose session has ended signs in first. */
export const useFormPage = <Values>(send: (values: Values) => Promise<StatusResult>, doneText?: string) => {
  const isLoggedIn = useIsLoggedIn()
  const signIn = useSigningIn()
  const leave = useLeaving()

  const onSubmit = async (values: Values) => {
    if (!isLoggedIn) {
      signIn()
      return
    }
    const finish = () => {
      leave()
      if (doneText) Popup.show(doneText)
    }
    handleResponse(await send(values), finish, Popup.show)
  }

  return { onSubmit, onBlueBoxPress: signIn }
}
