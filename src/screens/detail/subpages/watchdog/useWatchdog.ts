import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { RequestApiDef } from '@/api/REQUEST_API'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { ButtonVariant } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/forms/submitting'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { readNow } from '@/data/reading/readNow'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'

/** Sets a watchdog, once: the button then goes on showing the success. */
export const useWatchdog = (productId: string, onSuccess?: () => void) => {
  const [isCreated, setIsCreated] = useState(false)
  const { run: create, isRunning } = useSingleRun(async (watchdog: RequestApiDef) => {
    dismissKeyboard()
    const result = await trySending(watchdog, POPUP.createWatchDogError, {
      hasFixedText: true,
      created: {
        findIds: async () => {
          const { items } = await readNow(CACHED_API.WATCHDOG, true)
          return getRecords(items).flatMap(({ id, product }) => (product?.id === productId ? id : []))
        },
        among: `watchdogs ${productId}`,
      },
    })
    void reread(CACHED_API.WATCHDOG)
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      return
    }
    setIsCreated(true)
    await waitBeforeSuccessCallback()
    onSuccess?.()
  })

  const restingVariant = isRunning ? ButtonVariant.LOADING : ButtonVariant.NORMAL
  return { create, variant: isCreated ? ButtonVariant.SUCCESS : restingVariant }
}
