import { useNavigation } from '@react-navigation/native'
import type { CategoryFilterParams } from '@/navigation/routes'

/** Leads from the filters back to the listing that they belong to, with all that it knew. */
export const useShowProducts = ({ id, name, stickerSemanticUrl, seoTitle, itemId }: CategoryFilterParams) => {
  const navigation = useNavigation()
  return () =>
    stickerSemanticUrl
      ? navigation.navigate('CategorySalesProductsList', { id, name, stickerSemanticUrl })
      : navigation.navigate('SpecCategoryList', { id, name, seoTitle, itemId })
}
