import { REQUEST_API } from '@/api/REQUEST_API'
import type { OrderEditParams } from '@/api/records/order'
import { trySending } from '@/api/trySending'
import { useLeaving } from '@/components/page/useLeaving'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { rereadOrders } from '@/shop/order/orderData'
import { prepareUpdateOrderData } from './orderEditing'

/** Sends the edited order and leaves its page. */
export const useEditOrderAction = (updatedOrder: OrderEditParams) => {
  const leave = useLeaving()

  const { run: onSavePress, isRunning: isLoading } = useSingleRun(async () => {
    const data = prepareUpdateOrderData(updatedOrder)
    const result = await trySending({ ...REQUEST_API.UPDATE_ORDER(), data }, POPUP.editOrderError)
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      return
    }
    await rereadOrders()
    leave()
    Popup.show(POPUP.editOrderSuccess)
  })

  return { onSavePress, isLoading }
}
