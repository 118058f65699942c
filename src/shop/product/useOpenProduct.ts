import { useNavigation } from '@react-navigation/native'
import type { KnownProduct, ScreenProps } from '@/navigation/routes'

/** The page draws what is known of the product until its record has come. */
const getParams = ({ id, name, thumbUrl, normalPrice, actionPrice, actionTypes, sellingState }: KnownProduct) => ({
  item: { id, name, thumbUrl, normalPrice, actionPrice, actionTypes, sellingState },
})

/** Vouchers, services and what the shop has withdrawn stand in an order, but have no page. */
export const hasProductPage = ({ sellingState }: Pick<KnownProduct, 'sellingState'>) => sellingState !== 'NOT_VISIBLE'

/** Opens a product's page above the one that it was pressed on, to which the way back leads. */
export const useOpenProduct = () => {
  const navigation = useNavigation<ScreenProps<'RootProductDetail'>['navigation']>()
  return (product: KnownProduct) => {
    // A second press would open the page twice.
    if (navigation.isFocused()) {
      navigation.push('RootProductDetail', getParams(product))
    }
  }
}

/** Returns to the product's page that is open already, whichever it shows, and shows this product there instead. */
export const useReturnToProduct = () => {
  const { navigate } = useNavigation()
  return (product: KnownProduct) => navigate('RootProductDetail', getParams(product))
}
