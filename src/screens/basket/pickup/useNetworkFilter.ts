import type { Coordinates } from '@/api/records/delivery'
import { EMPTY_ARRAY } from '@/core/lists'
import { Popup } from '@/core/Popup'
import type { ActionResult } from '@/core/results'
import { useCurrentLocation } from '@/state/delivery/locationHooks'
import {
  usePickupPointsFiltersData,
  usePickupPointsIsValidating,
  usePickupPointsSelectedFilters,
  usePickupPointsSelectFilters,
} from '@/state/delivery/pickupPointHooks'
import { useStore } from '@/state/store/useStore'
import { getChosenNetworks, switchNetwork } from './chosenNetworks'

/** The choice of networks. A press counts at once, and is put back when the shop gives no list for it. */
export const useNetworkFilter = (load: (place: Coordinates) => Promise<ActionResult>) => {
  const filters = usePickupPointsFiltersData() ?? EMPTY_ARRAY
  const asked = usePickupPointsSelectedFilters()
  const isAsking = usePickupPointsIsValidating()
  const selectFilters = usePickupPointsSelectFilters()
  const place = useCurrentLocation()
  const chosen = getChosenNetworks(filters, isAsking ? asked : undefined)

  const press = async (network: string) => {
    const next = switchNetwork(filters, chosen, network)
    selectFilters(next)
    const result = await load(place)
    // The customer may have pressed another one meanwhile.
    if (!result.ok && useStore.getState().pickupPoints.selectedFilters === next) {
      selectFilters(getChosenNetworks(filters))
      if (result.error) Popup.show(result.error)
    }
  }

  return { filters, chosen, press }
}
