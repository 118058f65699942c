import { useNavigation } from '@react-navigation/native'
import type { ScreenProps, SignInNavigationParams } from '@/navigation/routes'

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
