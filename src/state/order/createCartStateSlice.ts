import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { CartRecord } from '@/api/records/cart'
import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'

export type CartSlice = {
  cart: {
    /** The end of a reservation that the shop calls over, though it may lie ahead by the phone's clock. */
    lostReservation: number | null
    loseReservation: (end: CartRecord['blockedUntil']) => void
    keepReservation: () => void
    clearAllCart: () => Promise<ActionResult>
  }
}

export const createCartStateSlice: SliceBuilder<CartSlice> = (set, get) => {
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
      clearAllCart: async () => {
        try {
          await get().makeRequest(REQUEST_API.CLEAR_CART())
          return SuccessEmptyResult
        } catch (failure) {
          return { ...FailEmptyResult, error: getRequestErrorMessage(failure, 'Nepodařilo se vysypat nákupní košík') }
        }
      },
    },
  }
}
