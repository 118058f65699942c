import { getRecords } from '@/api/getRecords'
import type { ScreenProps } from '@/navigation/routes'
import { CategoryDetail } from './CategoryDetail'

export const CategoryDetailPage = ({ navigation, route }: ScreenProps<'CategoryDetailPage'>) => {
  const { selectedCategory, isInHomePage } = route.params
  const goBack = () =>
    isInHomePage
      ? navigation.navigate('RootTabNavigator', { screen: 'HomeTab', params: { screen: 'Home' } })
      : navigation.navigate('RootTabNavigator', { screen: 'CategoryTab', params: { screen: 'CategoryRedMenu' } })

  return (
    <CategoryDetail
      categoryTitle={selectedCategory.name}
      items={getRecords(selectedCategory.items)}
      onItemPress={(id, name, itemId) => navigation.navigate('SpecCategoryList', { id, name, itemId })}
      onArrowPress={goBack}
    />
  )
}
