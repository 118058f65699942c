import { ScrollView } from 'react-native'
import type { ScreenProps } from '@/navigation/routes'
import { useRedMenuData } from '@/shop/category/categoryData'
import { RedMenu } from '@/shop/category/RedMenu'
import { ReadLayout } from './CatalogueLayout'

export const RedMenuPage = ({ navigation }: ScreenProps<'CategoryRedMenu'>) => {
  const menu = useRedMenuData()
  return (
    <ReadLayout read={menu}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <RedMenu
          topCategoryItems={menu.data?.items}
          onLowerCategoryPress={(selectedCategory) =>
            navigation.navigate('CategoryDetailPage', { selectedCategory, isInHomePage: false })
          }
        />
      </ScrollView>
    </ReadLayout>
  )
}
