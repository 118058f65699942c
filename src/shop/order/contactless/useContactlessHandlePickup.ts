import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import { trySending } from '@/api/trySending'
import { ButtonVariant } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { POPUP, Popup } from '@/core/Popup'
import { noop, sleep } from '@/core/presence'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { readNow } from '@/data/readNow'
import { alert } from '@/platform/dialogs/alert'

const LOADING_TIME = 250
const PROBLEM = 'Zkuste to prosím znovu, nebo se zastavte přímo u přepážky.'

const isAsked = async (pickupHash: string) => {
  const list = await readNow(CACHED_API.USER_ORDERS_CONTACTLESS, undefined, true)
  return getRecords(list?.items).some(
    (order) => order.pickupHash === pickupHash && order.contactlessPickup !== 'FOR_PICKUP',
  )
}

/** Gives the problem, if there is one. */
const askForPickup = async (pickupHash?: string | null) => {
  if (!pickupHash) {
    return PROBLEM
  }
  const result = await trySending(REQUEST_API.CONTACTLESS_PICK_UP(pickupHash), PROBLEM, {
    isCreated: () => isAsked(pickupHash),
  })
  return result.status === PromiseStatus.FAIL ? result.error : null
}

/** Asks the store to bring an order to the counter. What comes of it, the reads of the order tell later. */
export const useContactlessHandlePickup = (pickupHash?: string | null, onSuccess = noop) => {
  const [buttonVariant, setButtonVariant] = useState<ButtonVariant>(ButtonVariant.NORMAL)

  const { run: handleContactlessPickup } = useSingleRun(async () => {
    setButtonVariant(ButtonVariant.LOADING)
    const problem = await askForPickup(pickupHash)
    if (problem) {
      alert('Vyzvednutí se nepodařilo objednat', problem)
    } else {
      await sleep(LOADING_TIME)
      setButtonVariant(ButtonVariant.SUCCESS)
      await waitBeforeSuccessCallback()
      onSuccess()
      Popup.show(POPUP.successNotificationHandleContactlessPickup)
    }
    setButtonVariant(ButtonVariant.NORMAL)
  })

  return { handleContactlessPickup, buttonVariant }
}
