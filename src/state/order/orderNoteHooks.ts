import { useLayoutEffect, useState } from 'react'
import { TimeUtils } from '@/core/TimeUtils'
import { useStore } from '../store/useStore'

export const useOrderNote = () => useStore((state) => state.orderNote.data)
export const useSetOrderNote = () => useStore((state) => state.orderNote.setData)

type Check = (orderNumber: string | undefined, isOver: boolean) => boolean | null

const useCheckEachMinute = (check: Check, orderNumber: string | undefined, isOver: boolean) => {
  const [isWaiting, setIsWaiting] = useState<boolean | null>(null)

  // Before painting, so that the order does not show another state first.
  useLayoutEffect(() => {
    const isBegun = check(orderNumber, isOver)
    setIsWaiting(isBegun)
    if (!isBegun) {
      return
    }
    const timer = setInterval(() => {
      // Asked once more after its end, the register would begin to wait anew.
      if (!check(orderNumber, isOver)) {
        setIsWaiting(false)
        clearInterval(timer)
      }
    }, TimeUtils.minute)
    return () => clearInterval(timer)
  }, [check, orderNumber, isOver])

  return isWaiting
}

/** Whether the order counts as paid by card in what the next order sends; null without an order number. */
export const useCheckVerifyingCardPaidOrder = (orderNumber: string | undefined, isPaid: boolean) =>
  useCheckEachMinute(
    useStore((state) => state.orderNote.checkVerifyingCardPaidOrder),
    orderNumber,
    isPaid,
  )

/** Whether the order waits for its card payment; null without an order number. */
export const usePaymentWait = (orderNumber: string | undefined, isOver: boolean) =>
  useCheckEachMinute(
    useStore((state) => state.orderNote.checkPaymentWait),
    orderNumber,
    isOver,
  )
