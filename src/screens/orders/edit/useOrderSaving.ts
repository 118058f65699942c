import { CACHED_API } from '@/api/CACHED_API'
import { changeNewest } from '@/api/changeNewest'
import { REQUEST_API } from '@/api/REQUEST_API'
import { trySending } from '@/api/trySending'
import { useLeaving } from '@/components/page/useLeaving'
import { POPUP, Popup } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { readFromShop } from '@/data/reading/readFromShop'
import { rereadOrders } from '@/shop/order/orderData'
import { applyChanges, type EditedOrder, isUpdated, prepareUpdateOrderData, withOwnCounts } from './orderEditing'

const readPresent = async (id: string) => {
  const { note, orderRows, currencySymbol } = await readFromShop(CACHED_API.ORDER_DETAIL, id)
  return withOwnCounts({ id, note, orderRows, currencySymbol })
}

export const getEditingSubject = (orderId: string) => `order ${orderId}`

/**
 * Sends the edited order and leaves its page. What was changed elsewhere meanwhile stays, but the customer has to see it
 * first.
 */
export const useOrderSaving = () => {
  const leave = useLeaving()

  return async (order: EditedOrder, edit: (order: EditedOrder) => void) => {
    const { id } = order.opened
    edit({ ...order, sent: [...(order.sent ?? []), order.updated] })
    const result = await changeNewest(
      getEditingSubject(id),
      readPresent(id),
      POPUP.networkError,
      async (present): Promise<StatusResult> => {
        const updated = applyChanges(order, present)
        const data = prepareUpdateOrderData(updated)
        if (!isUpdated(order.updated, data)) {
          edit({ opened: present, updated })
          return { status: PromiseStatus.FAIL, error: POPUP.editOrderError }
        }
        return trySending({ ...REQUEST_API.UPDATE_ORDER(), data }, POPUP.editOrderError, {
          isDone: async () => isUpdated(await readPresent(id), data),
        })
      },
    )
    if (result.status === PromiseStatus.FAIL) {
      Popup.show(result.error)
      return
    }
    await rereadOrders()
    leave()
    Popup.show(POPUP.editOrderSuccess)
  }
}
