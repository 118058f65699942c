import { useNavigation } from '@react-navigation/native'
import type { CategoryFilterParams } from '@/navigation/routes'

/** Leads from the filters back to the listing that they belong to. */
export const useShowProducts = ({ id, name, stickerSemanticUrl }: CategoryFilterParams) => {
  const navigation = useNavigation()
  return () =>
    stickerSemanticUrl
      ? navigation.navigate('CategorySalesProductsList', { id, name, stickerSemanticUrl })
      : navigation.navigate('SpecCategoryList', { id, name })
}
