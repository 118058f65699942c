import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'

const LIMIT = 10 * TimeUtils.second

type BasketQueue = {
  /** Sends all that waits. */
  settle: () => Promise<unknown>
  /** Gives up what has not gone out, and tells the customer. */
  drop: () => void
}

let queue: BasketQueue | undefined

/** The queue of the basket's writes belongs to `shop/`, from which `state/` may not import: it is handed over here. */
export const connectBasketQueue = (basketQueue: BasketQueue) => {
  queue = basketQueue
}

/**
 * A guest's basket goes with him into his account at the sign-in. So the shop has to know its last changes before: sent
 * later, they would change the basket of the account.
 */
export const settleGuestBasket = async () => {
  await Promise.race([queue?.settle(), sleep(LIMIT)])
  queue?.drop()
}
