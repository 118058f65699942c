import { getRecords } from '@/api/getRecords'
import type { ScreenProps } from '@/navigation/routes'
import { CategoryDetail } from './CategoryDetail'

export const CategoryDetailPage = ({ navigation, route }: ScreenProps<'CategoryDetailPage'>) => {
  const { selectedCategory, isInHomePage } = route.params
  return (
    <CategoryDetail
      categoryTitle={selectedCategory.name}
      items={getRecords(selectedCategory.items)}
      onItemPress={(id, name, itemId) => navigation.navigate('SpecCategoryList', { id, name, itemId })}
      onArrowPress={() => navigation.navigate(isInHomePage ? 'Home' : 'CategoryRedMenu')}
    />
  )
}
