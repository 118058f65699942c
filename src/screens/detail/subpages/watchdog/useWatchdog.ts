import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { makeRequest } from '@/api/client'
import type { RequestApiDef } from '@/api/REQUEST_API'
import { reread } from '@/api/reread'
import { ButtonVariant } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { POPUP, Popup } from '@/core/Popup'
import { useSingleRun } from '@/core/useSingleRun'
import { dismissKeyboard } from '@/platform/drawing/keyboard'

const trySending = async (watchdog: RequestApiDef) => {
  try {
    await makeRequest(watchdog)
  } catch {
    return false
  }
  return true
}

/** Sets a watchdog, once: the button then goes on showing the success. */
export const useWatchdog = (onSuccess?: () => void) => {
  const [isCreated, setIsCreated] = useState(false)
  const { run: create, isRunning } = useSingleRun(async (watchdog: RequestApiDef) => {
    dismissKeyboard()
    if (!(await trySending(watchdog))) {
      Popup.show(POPUP.createWatchDogError)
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
