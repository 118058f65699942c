import { useOpenAbove } from '@/components/page/useOpenAbove'
import { useChangeCurrentLocation, useCurrentLocation } from '@/state/delivery/locationHooks'
import { PickupPointsMapPage } from './PickupPointsMapPage'

/** The page of the route. The place that the customer looks at is that of the list, too. */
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
