import { CommonActions, useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import type { RouteName, SignInNavigationParams } from '@/navigation/routes'
import { useIsLoggedIn } from '@/state/session/authHooks'

const SIGN_IN_ROUTES: readonly string[] = ['RootSignIn', 'RootSignUp'] satisfies RouteName[]

/** The header of a sign-in page leads to the sign-in too, and so names it as the target: what counts lies inside. */
const unwrap = (target?: SignInNavigationParams): SignInNavigationParams | undefined =>
  target?.finalAddress && SIGN_IN_ROUTES.includes(target.finalAddress) ? unwrap(target.params) : target

/**
 * Takes a signed-in customer from the page that he looks at to where he wanted to go, else back to where he came from. No
 * step back leads to a sign-in page then.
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
