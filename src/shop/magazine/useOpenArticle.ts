import { useNavigation } from '@react-navigation/native'
import type { PlimMagStackParamList, ScreenProps } from '@/navigation/routes'

/** Opens an article in the magazine's tab, over the product: the way back leads to it. */
export const useOpenArticle = () => {
  const navigation = useNavigation<ScreenProps<'RootProductDetail'>['navigation']>()

  return (params: PlimMagStackParamList['ArticleDetailWithId']) => {
    if (navigation.isFocused()) {
      navigation.push('RootTabNavigator', { screen: 'PlimTab', params: { screen: 'ArticleDetailWithId', params } })
    }
  }
}
