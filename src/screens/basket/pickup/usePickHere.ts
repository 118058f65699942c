import { useNavigation } from '@react-navigation/native'
import { usePickupPointsSelect } from '@/state/delivery/pickupPointHooks'

/** Makes a place the one for pickup and leads to the checkout: to the one that lies below with its state, else to a new one. */
export const usePickHere = () => {
  const navigation = useNavigation()
  const select = usePickupPointsSelect()

  return (id: string) => {
    select(id)
    navigation.navigate('RootBasketPayAndPlace')
  }
}
