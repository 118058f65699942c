import { Empty } from '@/components/notices/Empty'
import type { ScreenProps } from '@/navigation/routes'
import { useCategorySalesData } from '@/shop/category/categoryData'
import { BigActionTile } from '@/shop/offers/saleTiles'
import { sizes } from '@/theme/tokens'
import { ReadLayout } from './CatalogueLayout'

export const CategorySalesMenuPage = ({ navigation }: ScreenProps<'CategorySalesMenuList'>) => {
  const sales = useCategorySalesData()
  const tiles = sales.data
    ?.filter(({ active }) => active)
    .map(({ id, name, stickerSemanticUrl }) => ({
      id,
      name,
      stickerSemanticUrl,
      // A sale without a sticker is an ordinary category.
      onPress: () =>
        stickerSemanticUrl
          ? navigation.navigate('CategorySalesProductsList', { id, name, stickerSemanticUrl })
          : navigation.navigate('SpecCategoryList', { id, name }),
    }))

  return (
    <ReadLayout read={sales}>
      {tiles?.length ? (
        <BigActionTile data={tiles} containerStyle={{ padding: sizes.screenHorizontalPadding }} />
      ) : (
        <Empty title="Není žádná aktuální akce RYX" action="back" />
      )}
    </ReadLayout>
  )
}
