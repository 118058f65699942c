import type { SendOrderResponse } from '@/api/records/order'
import { getFingerprint } from '@/core/fingerprint'
import { getShopTime } from '@/core/shopTime'
import { TimeUtils } from '@/core/TimeUtils'
import type { SliceBuilder, StoreState } from '../store/SliceBuilder'

/** Who has sent an order, and to which shop. */
export type OrderOwner = {
  /** The address of the shop: another one knows nothing of the order. */
  shopUrl: string
  /** The fingerprint of the signed-in customer, null for a guest. */
  customer: string | null
}

type Whereabouts = Pick<StoreState, 'auth' | 'environment'>

export const getOrderOwner = ({ auth, environment }: Whereabouts): OrderOwner => ({
  shopUrl: environment.url,
  customer: auth.isLoggedIn ? (auth.customer ?? '') : null,
})

/** Whether the one who ordered is still the one who holds the phone, as far as anybody can tell. */
export const isOrderOwner = (state: Whereabouts, { shopUrl, customer }: OrderOwner) => {
  const present = getOrderOwner(state)
  return present.shopUrl === shopUrl && present.customer === customer
}

/** Tells one session from another. The cookie itself must not reach the plain store. */
export const getOrderSession = ({ auth }: Pick<Whereabouts, 'auth'>) => getFingerprint(auth.cookies.JSESSIONID)

/** A shop under load can still place an order this long after it was sent. */
export const ORDER_LIMIT = 2 * TimeUtils.minute

/** After a lost answer, a restart or a sign-out, all that the customer is told about his order follows from this record. */
export type SentOrder = OrderOwner & {
  /** Epoch milliseconds by the shop's clock: that of the phone may be set before anybody looks for the order. */
  sentAt: number
  /** The session whose empty basket proves the order of a guest. Nothing once he has emptied it by hand. */
  session?: string
  /** What the customer saw when he sent the order. */
  content: string
  total: number
  payTypeId: string
  /** The basket was changed while the order could still arrive: it may hold other goods, for another price. */
  isMixed?: true
  /** The order before this one: the same goods ordered again look alike in the customer's list. */
  formerId?: string
  /** When the shop last said that the basket is empty (epoch milliseconds): it may have become the order. */
  emptyAt?: number
  /** The shop's answer, while the customer pays. */
  answer?: SendOrderResponse
}

export const canStillArrive = ({ answer, sentAt }: SentOrder) =>
  !answer && Math.abs(getShopTime() - sentAt) < ORDER_LIMIT

/**
 * Whether an empty basket proves that the order has arrived. That counts for guests only: they have no list of orders that
 * could tell more.
 */
export const isProvenByBasket = (order: Pick<SentOrder, 'customer' | 'emptyAt'>) =>
  order.customer === null && order.emptyAt !== undefined

export type SentOrderSlice = {
  sentOrder: {
    record: SentOrder | null
    /** The id of the last order that the shop has told of. */
    lastId?: string
    /** A lost order was found: the next one must not be taken for it. */
    noteOrder: (orderId: string) => void
    setRecord: (record: SentOrder | null) => void
    /** The shop has just answered that the basket is empty. */
    noteEmptyBasket: () => void
    /** The customer changes the basket while the shop may still make the order out of it. */
    noteMixing: () => void
    /** The customer takes the goods out by hand. The order can still arrive. */
    noteEmptying: () => void
  }
}

export const createSentOrderSlice: SliceBuilder<SentOrderSlice> = (set) => ({
  sentOrder: {
    record: null,
    lastId: undefined,
    noteOrder: (orderId) =>
      set(({ sentOrder }) => {
        sentOrder.lastId = orderId
      }),
    setRecord: (record) =>
      set(({ sentOrder }) => {
        sentOrder.record = record
        sentOrder.lastId = record?.answer?.order.orderId ?? sentOrder.lastId
      }),
    noteEmptyBasket: () =>
      set((state) => {
        const { record } = state.sentOrder
        const isOfOrder = record?.customer !== null || record.session === getOrderSession(state)
        if (record?.shopUrl === state.environment.url && isOfOrder) {
          record.emptyAt = Date.now()
        }
      }),
    noteMixing: () =>
      set(({ sentOrder: { record } }) => {
        if (record) {
          record.isMixed = true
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
