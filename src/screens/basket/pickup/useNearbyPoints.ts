import { useEffect, useEffectEvent, useState } from 'react'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import type { ActionResult } from '@/core/results'
import { useLocation } from '@/shop/location/useRefreshLocation'
import { useChangeCurrentLocation, useCurrentLocation } from '@/state/delivery/locationHooks'
import {
  usePickupPointsData,
  usePickupPointsFiltersData,
  usePickupPointsIsValidating,
  usePickupPointsRefresh,
} from '@/state/delivery/pickupPointHooks'

/** The device's position, a picked place and the map all move the place, often several times in a row. */
const PAUSE = 500

/** The pickup points around the place that the customer looks at. The map above moves it too. */
export const useNearbyPoints = () => {
  const [devicePosition] = useLocation()
  const place = useCurrentLocation()
  const changePlace = useChangeCurrentLocation()
  const points = usePickupPointsData()
  const filters = usePickupPointsFiltersData()
  const isValidating = usePickupPointsIsValidating()
  const refresh = usePickupPointsRefresh()
  const [result, setResult] = useState<ActionResult>()
  const data = points && filters
  const { latitude, longitude } = place

  const moveToDevice = useEffectEvent((position: typeof devicePosition) => changePlace({ ...place, ...position }))
  useEffect(() => moveToDevice(devicePosition), [devicePosition])

  const load = async () => setResult(await refresh({ latitude, longitude }))

  const loadSoon = useEffectEvent(() => {
    const timer = setTimeout(load, data ? PAUSE : 0)
    return () => clearTimeout(timer)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place is what asks for a new list
  useEffect(() => loadSoon(), [latitude, longitude])

  const error = result?.ok === false && !data && result.error
  return {
    swr: { data, isValidating, mutate: load },
    isLoading: !data && !result,
    errors: [{ is: !!error, text: error || undefined, buttonText: TRY_AGAIN }],
  }
}
