import { useState } from 'react'
import { makeRequest } from '@/api/client'
import { REQUEST_API } from '@/api/REQUEST_API'
import { ButtonVariant } from '@/components/buttons/Button'
import { waitBeforeSuccessCallback } from '@/components/inputs/submitting'
import { POPUP, Popup } from '@/core/Popup'
import { noop, sleep } from '@/core/presence'
import { useSingleRun } from '@/core/useSingleRun'
import { alert } from '@/platform/dialogs/alert'

const LOADING_TIME = 250

const sendRequest = (pickupHash?: string | null) =>
  pickupHash
    ? makeRequest(REQUEST_API.CONTACTLESS_PICK_UP(pickupHash)).then(
        () => true,
        () => false,
      )
    : false

/** Asks the store to bring an order to the counter. What comes of it, the reads of the order tell later. */
export const useContactlessHandlePickup = (pickupHash?: string | null, onSuccess = noop) => {
  const [buttonVariant, setButtonVariant] = useState<ButtonVariant>(ButtonVariant.NORMAL)

  const { run: handleContactlessPickup } = useSingleRun(async () => {
    setButtonVariant(ButtonVariant.LOADING)
    if (await sendRequest(pickupHash)) {
      await sleep(LOADING_TIME)
      setButtonVariant(ButtonVariant.SUCCESS)
      await waitBeforeSuccessCallback()
      onSuccess()
      Popup.show(POPUP.successNotificationHandleContactlessPickup)
    } else {
      alert('Vyzvednutí se nepodařilo objednat', 'Zkuste to prosím znovu, nebo se zastavte přímo u přepážky.')
    }
    setButtonVariant(ButtonVariant.NORMAL)
  })

  return { handleContactlessPickup, buttonVariant }
}
