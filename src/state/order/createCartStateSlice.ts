import type { CartRecord } from '@/api/records/cart'
import type { SliceBuilder } from '../store/SliceBuilder'

export type CartSlice = {
  cart: {
    /** The end of a reservation that the shop has declared over, though by the phone's clock it may still lie ahead. */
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
      // The shop can also declare a reservation over that has no end.
      loseReservation: (end) => setLost(end ?? 0),
      keepReservation: () => setLost(null),
    },
  }
}
