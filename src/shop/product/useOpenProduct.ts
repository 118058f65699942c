import { useNavigation } from '@react-navigation/native'
import type { KnownProduct, ScreenProps } from '@/navigation/routes'

/** The page draws what is known of the product until its record has come. */
const getParams = ({ id, name, thumbUrl, normalPrice, actionPrice, actionTypes, sellingState }: KnownProduct) => ({
  item: { id, name, thumbUrl, normalPrice, actionPrice, actionTypes, sellingState },
})

/** Opens a product's page; one that is open already shows the new product. */
export const useOpenProduct = () => {
  const { navigate } = useNavigation()
  return (product: KnownProduct) => navigate('RootProductDetail', getParams(product))
}

/** Opens it above the product that it was offered with, to which the way back leads. */
export const useOpenNextProduct = () => {
  const navigation = useNavigation<ScreenProps<'RootProductDetail'>['navigation']>()
  return (product: KnownProduct) => {
    // A second press would open the page twice.
    if (navigation.isFocused()) {
      navigation.push('RootProductDetail', getParams(product))
    }
  }
}
