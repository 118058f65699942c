import { useState } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { OrderRecord } from '@/api/records/order'
import { trySending } from '@/api/trySending'
import { useButtonRun } from '@/components/buttons/useButtonRun'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { readNow } from '@/data/reading/readNow'
import { rereadOrders } from '@/shop/order/orderData'

/** Cancels the order. Once that is done, `cancelled` holds what the order said of it before: the shop changes it then. */
export const useCancelOrder = ({ orderId, cancellable }: OrderRecord, reason: string, onSuccess: () => void) => {
  const [cancelled, setCancelled] = useState<string | null>(null)

  const { run: cancelOrder, variant: buttonVariant } = useButtonRun(async (showSuccess) => {
    const { status } = await trySending(REQUEST_API.CANCEL_ORDER(orderId, reason), POPUP.cancelOrderError, {
      isCreated: async () => (await readNow(CACHED_API.ORDER_DETAIL, orderId))?.canceled === true,
    })
    if (status === PromiseStatus.FAIL) {
      Popup.show(POPUP.cancelOrderError)
      return
    }
    showSuccess()
    await rereadOrders()
    setCancelled(cancellable)
    onSuccess()
  })

  return { cancelOrder, buttonVariant, cancelled }
}
