import { CACHED_API } from '@/api/CACHED_API'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { WatchDogItem } from '@/api/records/watchdog'
import { reread } from '@/api/reread'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { dropItems } from '@/data/listChanges'
import { sendChange } from '@/data/sendChange'

/** Removes every watchdog of the product: the shop knows no single ones. */
export const useRemoveWatchDog = (productId: string) => {
  const { run: remove } = useSingleRun(async () => {
    const result = await sendChange(
      REQUEST_API.REMOVE_WATCHDOG(productId),
      POPUP.removeWatchDogError,
      [CACHED_API.WATCHDOG, true],
      dropItems(({ product }: WatchDogItem) => product?.id === productId),
      { hasFixedText: true },
    )
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
    }
    // Whatever the answer was, the list shows which watchdogs there are.
    await reread(CACHED_API.WATCHDOG)
  })

  return { remove }
}
