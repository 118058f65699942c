import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { OrderRecord } from '@/api/records/order'
import { trySending } from '@/api/trySending'
import { useButtonRun } from '@/components/buttons/useButtonRun'
import { waitBeforeSuccessCallback } from '@/components/forms/submitting'
import { useModal } from '@/components/notices/Modal'
import { POPUP, Popup } from '@/core/Popup'
import { sleep } from '@/core/presence'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { readFromShop } from '@/data/reading/readFromShop'
import { alert } from '@/platform/dialogs/alert'

const LOADING_TIME = 250
const PROBLEM = 'Zkuste to prosím znovu, nebo se zastavte přímo u přepážky.'

const ASKED: OrderRecord['contactlessPickup'][] = ['PREPARING', 'READY', 'DONE']

const isAsked = async (pickupHash: string) => {
  const { items } = await readFromShop(CACHED_API.USER_ORDERS_CONTACTLESS, undefined, true)
  return getRecords(items).some((order) => order.pickupHash === pickupHash && ASKED.includes(order.contactlessPickup))
}

const askForPickup = async (pickupHash?: string | null): Promise<StatusResult> =>
  pickupHash
    ? trySending(REQUEST_API.CONTACTLESS_PICK_UP(pickupHash), PROBLEM, { isDone: () => isAsked(pickupHash) })
    : { status: PromiseStatus.FAIL, error: PROBLEM }

/** Asks the store to bring an order to the counter. How far that has got, the order itself tells later. */
const useContactlessHandlePickup = (pickupHash: string | null | undefined, onSuccess: () => void) => {
  const { run: handleContactlessPickup, variant: buttonVariant } = useButtonRun(async (showSuccess) => {
    const result = await askForPickup(pickupHash)
    if (result.status === PromiseStatus.FAIL) {
      // An empty error is for a customer who has left.
      if (result.error) alert('Vyzvednutí se nepodařilo objednat', result.error)
      return
    }
    await sleep(LOADING_TIME)
    showSuccess()
    await waitBeforeSuccessCallback()
    onSuccess()
    Popup.show(POPUP.successNotificationHandleContactlessPickup)
  })

  return { handleContactlessPickup, buttonVariant }
}

/** The dialog that has an order brought to the counter, and the way to open it. */
export const useContactlessPickup = (order?: OrderRecord) => {
  const { isVisible, open, close } = useModal()
  const { handleContactlessPickup, buttonVariant } = useContactlessHandlePickup(order?.pickupHash, close)

  return {
    open,
    buttonVariant,
    dialog: {
      isVisible,
      close,
      onPress: handleContactlessPickup,
      pin: order?.pin,
      contactlessButtonVariant: buttonVariant,
    },
  }
}
