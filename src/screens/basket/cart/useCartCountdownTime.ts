import type { CartRecord } from '@/api/records/cart'
import { CountdownAvailability, useCountdownAvailability } from '@/shop/offers/countdown'
import { useStore } from '@/state/store/useStore'

/** Whether the shop still holds the goods. Goods that it does not hold cannot run out of time. */
export const useCartCountdownTime = ({ blockedUntil }: Pick<CartRecord, 'blockedUntil'> = {}) => {
  const isOver = useCountdownAvailability(blockedUntil, null, true) === CountdownAvailability.WAS_ACTIVE
  // The phone's clock may be slow: the shop's word counts.
  const isLost = useStore((state) => state.cart.lostReservation) === (blockedUntil ?? 0)
  return { countdownTime: blockedUntil || (isLost ? 1 : null), isTimedOut: isOver || isLost }
}
