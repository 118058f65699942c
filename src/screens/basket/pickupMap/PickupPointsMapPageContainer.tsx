import { useOpenAbove } from '@/components/page/useOpenAbove'
import { useChangeCurrentLocation, useCurrentLocation } from '@/state/delivery/locationHooks'
import { PickupPointsMapPage } from './PickupPointsMapPage'

/** The page of the route. Moving the map also moves the place that the list of pickup points is loaded for. */
export const PickupPointsMapPageContainer = () => {
  const openAbove = useOpenAbove()

  return (
    <PickupPointsMapPage
      initialCoords={useCurrentLocation()}
      onRegionChange={useChangeCurrentLocation()}
      onPickupPointPress={(id) => openAbove('RootOfficeDetail', { id, isShowSelection: true })}
    />
  )
}
