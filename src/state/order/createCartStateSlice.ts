import type { CartRecord } from '@/api/records/cart'
import type { SliceBuilder } from '../store/SliceBuilder'

export type CartSlice = {
  cart: {
    /** The end of a reservation that the shop calls over, though it may lie ahead by the phone's clock. */
    lostReservation: number | null
    loseReservation: (end: CartRecord['blockedUntil']) => void
    keepReservation: () => void
  }
}

export const createCartStateSlice: SliceBuilder<CartSlice> = (set) => {
  const setLost = (end: number | null) =>
    set(({ cart }) => {
      cart.lostReservation = end
    })

  return {
    cart: {
      lostReservation: null,
      // One without an end is over as well when the shop says so.
      loseReservation: (end) => setLost(end ?? 0),
      keepReservation: () => setLost(null),
    },
  }
}
