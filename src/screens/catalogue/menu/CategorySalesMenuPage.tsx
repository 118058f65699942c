import { Empty } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/navigation/routes'
import { useCategorySalesData } from '@/shop/category/categoryData'
import { BigActionTile } from '@/shop/offers/saleTiles'
import { sizes } from '@/theme/tokens'

export const CategorySalesMenuPage = ({ navigation }: ScreenProps<'CategorySalesMenuList'>) => {
  const sales = useCategorySalesData()
  const tiles = sales.data
    ?.filter(({ active }) => active)
    .map(({ id, name, seoTitle, stickerSemanticUrl }) => ({
      id,
      name,
      // A sale without a sticker is an ordinary category.
      onPress: () =>
        stickerSemanticUrl
          ? navigation.navigate('CategorySalesProductsList', { id, name, stickerSemanticUrl })
          : navigation.push('SpecCategoryList', { id, name, seoTitle }),
    }))

  return (
    <PageContainer swr={sales} fullscreen scrollable={false} animate={false}>
      {tiles?.length ? (
        <BigActionTile data={tiles} containerStyle={{ padding: sizes.screenHorizontalPadding }} />
      ) : (
        <Empty title="Není žádná aktuální akce RYX" action="back" />
      )}
    </PageContainer>
  )
}
