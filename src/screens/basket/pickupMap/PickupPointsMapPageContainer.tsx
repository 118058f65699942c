import { useNavigation } from '@react-navigation/native'
import { useChangeCurrentLocation, useCurrentLocation } from '@/state/delivery/locationHooks'
import { PickupPointsMapPage } from './PickupPointsMapPage'

/** The page of the route. The place that the customer looks at is that of the list, too. */
export const PickupPointsMapPageContainer = () => {
  const navigation = useNavigation()

  return (
    <PickupPointsMapPage
      initialCoords={useCurrentLocation()}
      onRegionChange={useChangeCurrentLocation()}
      onPickupPointPress={(id) => navigation.navigate('RootOfficeDetail', { id, isShowSelection: true })}
    />
  )
}
