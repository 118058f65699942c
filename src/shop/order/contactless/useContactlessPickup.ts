import type { OrderRecord } from '@/api/records/order'
import { useModal } from '@/components/notices/Modal'
import { useContactlessHandlePickup } from './useContactlessHandlePickup'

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
