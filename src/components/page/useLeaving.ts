import { useNavigation } from '@react-navigation/native'

/** Goes one page back when a page's work is done. A customer who has left it meanwhile must not be taken a page further. */
export const useLeaving = () => {
  const navigation = useNavigation()
  return () => {
    if (navigation.isFocused()) {
      navigation.goBack()
    }
  }
}
