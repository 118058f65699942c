import type { CartRecord } from '@/api/records/cart'
import { CountdownAvailability, useCountdownAvailability } from '@/shop/offers/countdown'
import { useStore } from '@/state/store/useStore'

/** Until when the shop holds the goods, and whether that time is over. Without a reservation there is no countdown. */
export const useCartCountdownTime = ({ blockedUntil }: Pick<CartRecord, 'blockedUntil'> = {}) => {
  const isOver = useCountdownAvailability(blockedUntil, null, true) === CountdownAvailability.WAS_ACTIVE
  // The shop has refused an order because this reservation had ended. That counts, even if there is time left by our
  // clock.
  const isLost = useStore((state) => state.cart.lostReservation) === (blockedUntil ?? 0)
  return { countdownTime: blockedUntil || (isLost ? 1 : null), isTimedOut: isOver || isLost }
}
