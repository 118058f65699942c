import { useEffect, useEffectEvent, useState } from 'react'
import { log } from '@/core/log'
import { noop } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { geolocation } from '@/platform/maps/geolocation'
import { useChangeCurrentGeoLocation, useCurrentGeoLocation } from '@/state/delivery/locationHooks'

const OPTIONS = { timeout: 15 * TimeUtils.second, maximumAge: 10 * TimeUtils.second }

const reportFailure = (failure: unknown) => log.error('Geolocation error returned', failure)

/** The device's last known position, and a function that asks for a new one. It does not wait for the answer. */
export const useRefreshLocation = () => {
  const position = useCurrentGeoLocation()
  const change = useChangeCurrentGeoLocation()

  const refresh = async () => {
    const isAllowed = await geolocation.requestPermission().catch(reportFailure)
    // A refusal is the customer's choice and no failure.
    if (isAllowed) {
      geolocation.getPosition(OPTIONS).then((found) => found && change(found), reportFailure)
    }
  }

  return [position, refresh] as const
}

/** Like `useRefreshLocation`, but also asks once when the screen opens. */
export const useLocation = () => {
  const [position, refresh] = useRefreshLocation()
  useOnceAsyncAction(refresh)
  return [position, refresh] as const
}

/** Runs the action once for each screen, however often it is drawn. A failed action never counts as finished. */
export const useOnceAsyncAction = <Result>(
  action: () => Promise<Result>,
  onFinished: (result: Result) => void = noop,
) => {
  const [finished, setFinished] = useState(false)
  const [initialized, setInitialized] = useState(false)

  const start = useEffectEvent(async () => {
    setInitialized(true)
    onFinished(await action())
    setFinished(true)
  })

  useEffect(() => {
    start().catch(noop)
  }, [])

  return { initialized, finished }
}
