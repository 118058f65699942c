import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { OrderRecord } from '@/api/records/order'
import { trySending } from '@/api/trySending'
import { useIsSending } from '@/api/writeMemory'
import { useModal } from '@/components/notices/Modal'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { readFromShop } from '@/data/reading/readFromShop'
import { alert } from '@/platform/dialogs/alert'
import { rereadOrders } from '@/shop/order/orderData'
import { getStornoText, STORNO_TITLE } from './StornoSuccessModalContent'

const CANCELLABLE = ['YES', 'DO_NOT_TAKE_OVER']

export const isCancellable = ({ orderId, canceled, cancellable }: OrderRecord) =>
  !canceled && !!orderId && CANCELLABLE.includes(cancellable)

const readOrder = (orderId: string) => readFromShop(CACHED_API.ORDER_DETAIL, orderId)

/** Whether the carrier already has the parcel. The shop says so only until the order is cancelled. */
const readCancellable = async (shown: OrderRecord) => {
  const order = await readOrder(shown.orderId).catch(() => shown)
  return (isCancellable(order) ? order : shown).cancellable
}

/** Cancels an order in a dialog. */
export const useCancelOrder = (order: OrderRecord, reason: string) => {
  const navigation = useNavigation()
  const dialog = useModal()
  const [cancellable, setCancellable] = useState<string>()
  const [isCancelled, setIsCancelled] = useState(false)
  const { orderId } = order
  const subject = `cancellation ${orderId}`
  const isOnItsWay = useIsSending(subject)

  const { run: cancelOrder, isRunning } = useSingleRun(async () => {
    // Calls go one by one, so this one is answered before the cancellation leaves.
    const reading = cancellable ?? readCancellable(order)
    const result = await trySending(REQUEST_API.CANCEL_ORDER(orderId, reason), POPUP.cancelOrderError, {
      subject,
      hasFixedText: true,
      isDone: async () => (await readOrder(orderId)).canceled,
    })
    const known = await reading
    setCancellable(known)
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      return
    }
    void rereadOrders()
    setIsCancelled(true)
    if (navigation.isFocused()) {
      dialog.open()
    } else {
      // Wherever the customer is by now, he must learn what to do with the parcel.
      dialog.close()
      alert(STORNO_TITLE, getStornoText(known))
    }
  })

  return { dialog, cancelOrder, isSending: isRunning || isOnItsWay, isCancelled, cancellable }
}
