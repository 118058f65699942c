import type { CartRecord } from '@/api/records/cart'
import { CountdownAvailability, useCountdownAvailability } from '@/shop/offers/countdown'

/** Whether the shop still holds the goods. Goods that it does not hold cannot run out of time. */
export const useCartCountdownTime = ({ blockedUntil }: Pick<CartRecord, 'blockedUntil'> = {}) => ({
  countdownTime: blockedUntil,
  isTimedOut: useCountdownAvailability(blockedUntil, null, true) === CountdownAvailability.WAS_ACTIVE,
})
