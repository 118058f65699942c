import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { noteRecords } from '@/api/noteRecords'
import type { RequestApiDef } from '@/api/REQUEST_API'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { ButtonVariant } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useWatchDogsData } from '@/data/watchdogs'
import { dismissKeyboard } from '@/platform/drawing/keyboard'

/** Sets a watchdog, once: the button then goes on showing the success. */
export const useWatchdog = (productId: string, onSuccess?: () => void) => {
  const watchdogs = useWatchDogsData()
  const [isCreated, setIsCreated] = useState(false)
  const { run: create, isRunning } = useSingleRun(async (watchdog: RequestApiDef) => {
    dismissKeyboard()
    const result = await trySending(watchdog, POPUP.createWatchDogError, {
      hasFixedText: true,
      isCreated: noteRecords(watchdogs, ({ items }) =>
        getRecords(items).flatMap(({ id, product }) => (product?.id === productId ? id : [])),
      ),
    })
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      return
    }
    setIsCreated(true)
    void reread(CACHED_API.WATCHDOG)
    await waitBeforeSuccessCallback()
    onSuccess?.()
  })

  const restingVariant = isRunning ? ButtonVariant.LOADING : ButtonVariant.NORMAL
  return { create, variant: isCreated ? ButtonVariant.SUCCESS : restingVariant }
}
