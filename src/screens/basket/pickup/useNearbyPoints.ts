import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { isToldWithin } from '@/api/lastTold'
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

/**
 * How long the place must stand still before its list is loaded: the device's position, a suggestion and the map often
 * move it several times in a row.
 */
const PAUSE = 500

/** An older list may show a time of delivery, such as "dnes do hodiny", that is over. */
const LIFETIME = 10 * TimeUtils.minute

/** Moves the place to the device, unless the customer has moved it himself since the page was opened. */
const useStartingAtDevice = () => {
  const [devicePosition] = useLocation()
  const place = useCurrentLocation()
  const changePlace = useChangeCurrentLocation()
  const unmovedPlace = useRef(place)

  const moveToDevice = useEffectEvent((position: typeof devicePosition) => {
    if (place === unmovedPlace.current) {
      unmovedPlace.current = { ...place, ...position }
      changePlace(unmovedPlace.current)
    }
  })
  useEffect(() => moveToDevice(devicePosition), [devicePosition])

  return place
}

/** The pickup points around the place that the customer looks at, which the map page changes too. */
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

  /** Reads the list for other networks. If that fails, the list on the screen stays as it is. */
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

  // A customer who returns from the page of a point finds the list as he left it, unless it is old.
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
    /** Shown in place of the list, which still belongs to the former place. */
    error: isValidating ? undefined : error,
    load,
    filter,
  }
}
