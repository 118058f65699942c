import type { SendOrderResponse } from '@/api/records/order'
import type { SliceBuilder } from '../store/SliceBuilder'
import { getOrderSession, type OrderOwner } from './orderOwner'

/** Everything that is told about an order after a lost answer, a restart or a sign-out follows from this. */
export type SentOrder = OrderOwner & {
  /** Epoch milliseconds. */
  sentAt: number
  /** The session whose empty basket proves the order. Nothing once the customer has emptied it by hand. */
  session?: string
  /** What the customer saw when he sent it. */
  content: string
  total: number
  payTypeId: string
  /** Without an answer: the basket has become an order. */
  isPlaced?: boolean
  /** From the shop's answer until the thank-you page stands. */
  answer?: SendOrderResponse
}

export type SentOrderSlice = {
  sentOrder: {
    record: SentOrder | null
    setRecord: (record: SentOrder | null) => void
    /** The shop has just answered that the basket of this session is empty. */
    noteEmptyBasket: () => void
    /** The customer takes the goods out by hand. The order can still arrive. */
    noteEmptying: () => void
  }
}

export const createSentOrderSlice: SliceBuilder<SentOrderSlice> = (set) => ({
  sentOrder: {
    record: null,
    setRecord: (record) =>
      set(({ sentOrder }) => {
        sentOrder.record = record
      }),
    noteEmptyBasket: () =>
      set((state) => {
        const { record } = state.sentOrder
        if (record && record.shopUrl === state.environment.url && record.session === getOrderSession(state)) {
          record.isPlaced = true
        }
      }),
    noteEmptying: () =>
      set(({ sentOrder: { record } }) => {
        if (record) {
          record.session = undefined
        }
      }),
  },
})
