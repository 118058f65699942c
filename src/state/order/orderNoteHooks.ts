import { useLayoutEffect, useState } from 'react'
import { TimeUtils } from '@/core/TimeUtils'
import { useStore } from '../store/useStore'

export const useOrderNote = () => useStore((state) => state.orderNote.data)
export const useSetOrderNote = () => useStore((state) => state.orderNote.setData)

/** Whether the order waits for its card payment; null without an order number. */
export const useCheckVerifyingCardPaidOrder = (orderNumber: string | undefined, isPaid: boolean) => {
  const check = useStore((state) => state.orderNote.checkVerifyingCardPaidOrder)
  const [isVerifying, setIsVerifying] = useState<boolean | null>(null)

  // Before painting, so that the order does not show another state first.
  useLayoutEffect(() => {
    const isWaiting = check(orderNumber, isPaid)
    setIsVerifying(isWaiting)
    if (!isWaiting) {
      return
    }
    const timer = setInterval(() => {
      // Asked once more after its end, the register would begin to wait anew.
      if (!check(orderNumber, isPaid)) {
        setIsVerifying(false)
        clearInterval(timer)
      }
    }, TimeUtils.minute)
    return () => clearInterval(timer)
  }, [check, orderNumber, isPaid])

  return isVerifying
}
