import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { isToldWithin } from '@/api/knowledge'
import type { Coordinates } from '@/api/records/delivery'
import { TRY_AGAIN } from '@/components/page/pageErrors'
import type { ActionResult } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import { onFreshLook } from '@/data/reading/screenPresence'
import { useChangeCurrentLocation, useCurrentLocation } from '@/state/delivery/locationHooks'
import {
  usePickupPointsData,
  usePickupPointsFiltersData,
  usePickupPointsIsValidating,
  usePickupPointsRefresh,
} from '@/state/delivery/pickupPointHooks'
import { trackNewest } from '@/state/store/trackNewest'
import { useLocation } from './useRefreshLocation'

/** The device's position, a picked place and the map all move the place, often several times in a row. */
const PAUSE = 500

/** After it, "dnes do hodiny" may be over. */
const LIFETIME = 10 * TimeUtils.minute

/** Moves the place to the device, unless the customer has moved it himself since the page was opened. */
const useStartingAtDevice = () => {
  const [devicePosition] = useLocation()
  const place = useCurrentLocation()
  const changePlace = useChangeCurrentLocation()
  const ownPlace = useRef(place)

  const moveToDevice = useEffectEvent((position: typeof devicePosition) => {
    if (place === ownPlace.current) {
      ownPlace.current = { ...place, ...position }
      changePlace(ownPlace.current)
    }
  })
  useEffect(() => moveToDevice(devicePosition), [devicePosition])

  return place
}

/** The pickup points around the place that the customer looks at. The map above moves it too. */
export const useNearbyPoints = () => {
  const navigation = useContext(NavigationContext)
  const { latitude, longitude } = useStartingAtDevice()
  const points = usePickupPointsData()
  const filters = usePickupPointsFiltersData()
  const isValidating = usePickupPointsIsValidating()
  const refresh = usePickupPointsRefresh()
  const [startLoading] = useState(trackNewest)
  const [result, setResult] = useState<ActionResult>()
  const data = points && filters

  const load = async () => {
    const isNewest = startLoading()
    const loaded = await refresh({ latitude, longitude })
    if (isNewest()) {
      setResult(loaded)
    }
  }

  /** For other networks. When that fails, the list stays as it is. */
  const filter = async (place: Coordinates) => {
    const isNewest = startLoading()
    const loaded = await refresh(place)
    if (isNewest() && loaded.ok) {
      setResult(loaded)
    }
    return loaded
  }

  const loadSoon = useEffectEvent(() => {
    const timer = setTimeout(load, data ? PAUSE : 0)
    return () => clearTimeout(timer)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place is what asks for a new list
  useEffect(() => loadSoon(), [latitude, longitude])

  // Back from a point's page, the list must be as it was left.
  const loadIfOld = useEffectEvent(() => void (isToldWithin('pickup points', LIFETIME) || load()))
  useEffect(() => onFreshLook(navigation, () => loadIfOld()), [navigation])

  const error = result?.ok === false ? (result.error ?? '') : undefined
  const isFailed = error !== undefined && !data
  return {
    page: {
      swr: { data, isValidating, mutate: load },
      isLoading: !data && !result,
      errors: [{ is: isFailed, text: error, buttonText: TRY_AGAIN }],
    },
    /** The list that is still there lies around another place. */
    error: isValidating ? undefined : error,
    load,
    filter,
  }
}
