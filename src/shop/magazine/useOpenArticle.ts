import { useNavigation } from '@react-navigation/native'
import type { PlimMagStackParamList, ScreenProps } from '@/navigation/routes'

/** Opens an article above the page that it was pressed on: outside of the magazine in tabs of its own. */
export const useOpenArticle = () => {
  const navigation = useNavigation<ScreenProps<'ArticleDetailWithId'>['navigation']>()

  return (params: PlimMagStackParamList['ArticleDetailWithId']) => {
    // A second press would open the page twice.
    if (!navigation.isFocused()) return
    if (navigation.getState().routeNames.includes('ArticleDetailWithId')) {
      navigation.push('ArticleDetailWithId', params)
    } else {
      navigation.push('RootTabNavigator', { screen: 'PlimTab', params: { screen: 'ArticleDetailWithId', params } })
    }
  }
}
