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
      // Once the wait has ended, another check could begin a new one.
      if (!check(orderNumber, isOver)) {
        setIsWaiting(false)
        clearInterval(timer)
      }
    }, TimeUtils.minute)
    return () => clearInterval(timer)
  }, [check, orderNumber, isOver])

  return isWaiting
}

/**
 * Keeps the register of card payments on their way, which goes out with the next order. Tells whether this order is in it;
 * null without an order number.
 */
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
