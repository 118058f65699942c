import { CommonActions, useNavigation } from '@react-navigation/native'

/**
 * Takes a page away when its work is done. From behind another page or tab it goes unseen: nobody must find a form there
 * that could be sent again, nor be taken back from where he is now.
 */
export const useLeaving = () => {
  const navigation = useNavigation()
  return () => {
    const target = navigation.isFocused() ? undefined : navigation.getState()?.key
    navigation.dispatch({ ...CommonActions.goBack(), target })
  }
}
