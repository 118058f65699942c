import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import { reread, showAccepted } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { readNow } from '@/data/reading/readNow'
import { getWatchdogRemoval } from '@/data/watchdogs'

/** Removes every watchdog of the product: the shop knows no single ones. */
export const useRemoveWatchDog = (productId: string) => {
  const { run: remove } = useSingleRun(async () => {
    const result = await trySending(REQUEST_API.REMOVE_WATCHDOG(productId), POPUP.removeWatchDogError, {
      hasFixedText: true,
      isDone: async () =>
        !getRecords((await readNow(CACHED_API.WATCHDOG, true)).items).some(({ product }) => product?.id === productId),
    })
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      // The list tells what the shop holds after all.
      await reread(CACHED_API.WATCHDOG)
      return
    }
    showAccepted(
      CACHED_API.WATCHDOG,
      [true],
      (list) => ({ ...list, items: getRecords(list.items).filter(({ product }) => product?.id !== productId) }),
      getWatchdogRemoval(productId),
    )
  })

  return { remove }
}
