import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import type { RequestApiDef } from '@/api/REQUEST_API'
import type { AvailabilityWatchdogBody, PriceWatchdogBody, WatchDogItem } from '@/api/records/watchdog'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { ButtonVariant } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/forms/submitting'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { hasSameWords, holdsWords } from '@/core/texts'
import { useSingleRun } from '@/core/useSingleRun'
import { readFromShop } from '@/data/reading/readFromShop'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'

type WatchdogBody = AvailabilityWatchdogBody | PriceWatchdogBody

/** A price watchdog is recognised by all that was sent. One for the availability is sent with a note only. */
const isSameWatchdog = (known: WatchDogItem, body?: WatchdogBody) =>
  body && 'watcherType' in body
    ? holdsWords({ ...known, watcherType: known.type }, body)
    : known.type.startsWith('AVAILABILITY') && hasSameWords(known.note || '', body?.note)

/** Sets a watchdog, once: the button then goes on showing the success. */
export const useWatchdog = (productId: string, onSuccess?: () => void) => {
  const [isCreated, setIsCreated] = useState(false)
  const { run: create, isRunning } = useSingleRun(async (watchdog: RequestApiDef<unknown, WatchdogBody>) => {
    dismissKeyboard()
    const result = await trySending(watchdog, POPUP.createWatchDogError, {
      hasFixedText: true,
      created: {
        findIds: async () => {
          const { items } = await readFromShop(CACHED_API.WATCHDOG, true)
          return getRecords(items).flatMap((known) =>
            known.product?.id === productId && isSameWatchdog(known, watchdog.data) ? known.id : [],
          )
        },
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
