import { useNavigation } from '@react-navigation/native'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import type { KnownProduct } from '@/navigation/routes'

/** The page draws what is known of the product until its record has come. */
const getParams = ({ id, name, thumbUrl, normalPrice, actionPrice, actionTypes, sellingState }: KnownProduct) => ({
  item: { id, name, thumbUrl, normalPrice, actionPrice, actionTypes, sellingState },
})

/** Vouchers, services and what the shop has withdrawn stand in an order, but have no page. */
export const hasProductPage = ({ sellingState }: Pick<KnownProduct, 'sellingState'>) => sellingState !== 'NOT_VISIBLE'

/** Opens a product's page above the one that it was pressed on, to which the way back leads. */
export const useOpenProduct = () => {
  const openAbove = useOpenAbove()
  return (product: KnownProduct) => openAbove('RootProductDetail', getParams(product))
}

/** Returns to the product's page that is open already, whichever it shows, and shows this product there instead. */
export const useReturnToProduct = () => {
  const { navigate } = useNavigation()
  return (product: KnownProduct) => navigate('RootProductDetail', getParams(product))
}
