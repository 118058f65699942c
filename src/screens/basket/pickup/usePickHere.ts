import { useNavigation } from '@react-navigation/native'
import { Popup } from '@/core/Popup'
import { useCartCount } from '@/shop/cart/useCart'
import { usePickupPointsSelect } from '@/state/delivery/pickupPointHooks'

/**
 * Makes a place the one for pickup and leads to the checkout: to the one that lies below with its state, else to a new one.
 * With nothing in the basket there is none, and the choice waits for the next order.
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
