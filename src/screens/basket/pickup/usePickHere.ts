import { useNavigation } from '@react-navigation/native'
import { Popup } from '@/core/Popup'
import { useCartCount } from '@/shop/cart/useCart'
import { usePickupPointsSelect } from '@/state/delivery/pickupPointHooks'

/**
 * Chooses the place for pickup and returns to the open checkout, or opens one. With an empty basket there is no
 * checkout, and the choice is kept for the next order.
 */
export const usePickHere = () => {
  const navigation = useNavigation()
  const select = usePickupPointsSelect()
  const { cartItemsCount } = useCartCount()

  return (id: string) => {
    select(id)
    if (cartItemsCount > 0) {
      navigation.navigate('RootBasketPayAndPlace')
    } else if (navigation.isFocused()) {
      navigation.goBack()
      Popup.show('Místo vyzvednutí jsme uložili pro vaši příští objednávku.')
    }
  }
}
