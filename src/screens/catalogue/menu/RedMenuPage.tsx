import { ScrollView } from 'react-native'
import { PageContainer } from '@/components/page/PageContainer'
import { HiddenTitle } from '@/components/texts/HiddenTitle'
import type { ScreenProps } from '@/navigation/routes'
import { useRedMenuData } from '@/shop/category/categoryData'
import { RedMenu } from '@/shop/category/RedMenu'

export const RedMenuPage = ({ navigation }: ScreenProps<'CategoryRedMenu'>) => {
  const menu = useRedMenuData()
  return (
    <PageContainer swr={menu} fullscreen scrollable={false} animate={false}>
      <HiddenTitle title="Kategorie" />
      <ScrollView showsVerticalScrollIndicator={false}>
        <RedMenu
          topCategoryItems={menu.data?.items}
          onLowerCategoryPress={(selectedCategory) =>
            navigation.navigate('CategoryDetailPage', { selectedCategory, isInHomePage: false })
          }
        />
      </ScrollView>
    </PageContainer>
  )
}
