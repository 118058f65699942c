import { TimeUtils } from '@/core/TimeUtils'
import type { SliceBuilder } from '../store/SliceBuilder'

export type OrderNoteData = {
  /** The customer's own marking of the order. */
  customerCode: string
  note: string
  /** Unpaid orders whose card payment may still be on its way, since when (epoch milliseconds). */
  cardPaidOrders: { date: number; orderNumber: string }[]
}

export type OrderNoteSlice = {
  orderNote: {
    data: OrderNoteData
    setData: (customerCode: string, note: string) => void
    /** The order exists: what was chosen for it alone must not go out with the next one. */
    forgetOrder: () => void
    /** Whether the order waits for its card payment. Writes the store, so it must not run while a component is drawn. */
    checkVerifyingCardPaidOrder: (orderNumber: string | undefined, isPaid: boolean) => boolean | null
    /**
     * Since when each order has waited for the bank to tell of its payment. The entry stays when the time is up, or the wait
     * would begin anew.
     */
    paymentWaits: Partial<Record<string, number>>
    /**
     * Whether the order still waits for its payment. The wait begins when the customer has been to the payment page, which is
     * no longer offered then.
     */
    checkPaymentWait: (orderNumber: string | undefined, isOver: boolean) => boolean | null
  }
}

const CARD_PAYMENT_MINUTES = 30
const isTooOld = (since: number) => Math.floor((Date.now() - since) / TimeUtils.minute) > CARD_PAYMENT_MINUTES

export const createOrderNoteSlice: SliceBuilder<OrderNoteSlice> = (set, get) => ({
  orderNote: {
    data: { customerCode: '', note: '', cardPaidOrders: [] },
    setData: (customerCode, note) =>
      set(({ orderNote }) => {
        orderNote.data.customerCode = customerCode
        orderNote.data.note = note
      }),
    forgetOrder: () => {
      const { heureka, marketing, orderNote } = get()
      heureka.setConsent(true)
      marketing.setConsent(false)
      orderNote.setData('', '')
    },
    checkVerifyingCardPaidOrder: (orderNumber, isPaid) => {
      if (!orderNumber) {
        return null
      }
      const known = get().orderNote.data.cardPaidOrders.find((order) => order.orderNumber === orderNumber)
      if (!known) {
        if (!isPaid) {
          set(({ orderNote }) => {
            orderNote.data.cardPaidOrders.push({ date: Date.now(), orderNumber })
          })
        }
        return !isPaid
      }
      if (isPaid || isTooOld(known.date)) {
        set(({ orderNote }) => {
          orderNote.data.cardPaidOrders = orderNote.data.cardPaidOrders.filter(
            (order) => order.orderNumber !== orderNumber,
          )
        })
        return false
      }
      return true
    },
    paymentWaits: {},
    checkPaymentWait: (orderNumber, isOver) => {
      if (!orderNumber) {
        return null
      }
      if (isOver) {
        set(({ orderNote }) => {
          delete orderNote.paymentWaits[orderNumber]
        })
        return false
      }
      const since = get().orderNote.paymentWaits[orderNumber] ?? Date.now()
      set(({ orderNote }) => {
        orderNote.paymentWaits[orderNumber] = since
      })
      return !isTooOld(since)
    },
  },
})
