import { useNavigation } from '@react-navigation/native'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import type { PlimMagStackParamList } from '@/navigation/routes'

/** Opens an article above the page that it was pressed on: outside of the magazine in tabs of its own. */
export const useOpenArticle = () => {
  const navigation = useNavigation()
  const openAbove = useOpenAbove()

  return (params: PlimMagStackParamList['ArticleDetailWithId']) => {
    if (navigation.getState()?.routeNames.includes('ArticleDetailWithId')) {
      openAbove('ArticleDetailWithId', params)
    } else {
      openAbove('RootTabNavigator', { screen: 'PlimTab', params: { screen: 'ArticleDetailWithId', params } })
    }
  }
}
