import { CACHED_API } from '@/api/CACHED_API'
import { makeRequest } from '@/api/client'
import { REQUEST_API } from '@/api/REQUEST_API'
import { reread } from '@/api/reread'
import { log } from '@/core/log'
import { POPUP, Popup } from '@/core/Popup'
import { useSingleRun } from '@/core/useSingleRun'
import { useApiInScreen } from '@/data/useApi'
import { useIsLoggedIn } from '@/state/session/authHooks'

export const useWatchDogsData = () => useApiInScreen(CACHED_API.WATCHDOG, useIsLoggedIn())

/** Removes every watchdog of the product: the shop knows no single ones. */
export const useRemoveWatchDog = (productId: string) => {
  const { run: remove } = useSingleRun(async () => {
    try {
      await makeRequest(REQUEST_API.REMOVE_WATCHDOG(productId))
    } catch (failure) {
      void log.error('Could not remove a watchdog', failure)
      Popup.show(POPUP.removeWatchDogError)
      return
    }
    // The account's menu counts them.
    void reread(CACHED_API.USER)
    await reread(CACHED_API.WATCHDOG)
  })

  return { remove }
}
