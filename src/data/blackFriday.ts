import { useEffect, useState } from 'react'
import { getRecords } from '@/api/getRecords'
import { TimeUtils } from '@/core/TimeUtils'
import {
  useCheckIsBlackFridayActive,
  useInitWebConfig,
  useIsBlackFridayLocalActive,
  useIsBlackFridayServerActive,
} from '@/state/customer/webConfigHooks'
import { useEnvironmentUrl } from '@/state/session/environmentHooks'
import { useWebConfigData } from './webConfig'

const WINDOW_CHECK_PERIOD = 5 * TimeUtils.second
const CONFIGURATION_PERIOD = 15 * TimeUtils.minute

export const containsTimeLimitedOffer = (products?: readonly { timeLimitedOffer?: boolean }[]) =>
  getRecords(products).some(({ timeLimitedOffer }) => timeLimitedOffer)

/** Whether the event is on: by its window, or by the switch that staff use to try its look. */
export const useIsBlackFridayActive = () => {
  const isLocalActive = useIsBlackFridayLocalActive()
  return useIsBlackFridayServerActive() || isLocalActive
}

/** Keeps the window of the Black Friday event up to date. The container of the application runs it once. */
export const useWebConfigInitData = () => {
  const { data, error, mutate } = useWebConfigData()
  const environmentUrl = useEnvironmentUrl()
  const [copiedFrom, setCopiedFrom] = useState<string>()
  const init = useInitWebConfig()
  const checkWindow = useCheckIsBlackFridayActive()

  useEffect(() => {
    const timer = setInterval(checkWindow, WINDOW_CHECK_PERIOD)
    return () => clearInterval(timer)
  }, [checkWindow])

  useEffect(() => {
    const timer = setInterval(async () => {
      await mutate()
      setCopiedFrom(undefined)
    }, CONFIGURATION_PERIOD)
    return () => clearInterval(timer)
  }, [mutate])

  // The window is copied once in a period: what arrives in between must not turn the event on or off, unless it is another
  // shop's.
  useEffect(() => {
    if (copiedFrom === environmentUrl || !(data || error)) {
      return
    }
    setCopiedFrom(environmentUrl)
    if (data && !error) {
      init(data)
      checkWindow()
    }
  }, [copiedFrom, environmentUrl, data, error, init, checkWindow])
}
