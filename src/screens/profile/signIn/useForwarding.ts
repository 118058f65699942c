import { CommonActions, useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import type { RouteName, SignInNavigationParams } from '@/navigation/routes'
import { useIsLoggedIn } from '@/state/session/authHooks'

const SIGN_IN_ROUTES: readonly string[] = ['RootSignIn', 'RootSignUp'] satisfies RouteName[]

/**
 * A sign-in page also has the header's link to the sign-in, which names that page itself as the target. Then the real
 * target is inside its parameters.
 */
const unwrap = (target?: SignInNavigationParams): SignInNavigationParams | undefined =>
  target?.finalAddress && SIGN_IN_ROUTES.includes(target.finalAddress) ? unwrap(target.params) : target

/**
 * Once the customer has signed in, opens the page that he wanted, or returns to where he came from. The sign-in pages
 * leave the history, so that going back never shows them.
 */
export const useForwarding = (target?: SignInNavigationParams) => {
  const navigation = useNavigation()
  const isLoggedIn = useIsLoggedIn()
  const isFocused = useIsFocused()

  useEffect(() => {
    if (!isLoggedIn || !isFocused) return
    const { finalAddress, params } = unwrap(target) ?? {}
    if (finalAddress) {
      navigation.dispatch(CommonActions.navigate(finalAddress, params))
    }
    navigation.dispatch((state) => {
      const routes = state.routes.filter(({ name }) => !SIGN_IN_ROUTES.includes(name))
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
    })
  }, [isLoggedIn, isFocused, navigation, target])
}
