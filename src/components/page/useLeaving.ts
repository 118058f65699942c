import { CommonActions, useNavigation } from '@react-navigation/native'

/**
 * Closes a page whose work is done. If another page or tab is in front, that one stays, and the done page is removed
 * behind it: nobody must come back to a form that could be sent again.
 */
export const useLeaving = () => {
  const navigation = useNavigation()
  return () => {
    const target = navigation.isFocused() ? undefined : navigation.getState()?.key
    navigation.dispatch({ ...CommonActions.goBack(), target })
  }
}
