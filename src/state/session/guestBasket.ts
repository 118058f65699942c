import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'

const LIMIT = 10 * TimeUtils.second

type BasketLine = {
  /** Sends all that waits. */
  settle: () => Promise<unknown>
  /** What has not gone out stays at home, and the customer is told. */
  drop: () => void
}

let line: BasketLine | undefined

/** The line of the basket's writes stands above the store, and is handed over here. */
export const connectBasketLine = (basketLine: BasketLine) => {
  line = basketLine
}

/** A guest's basket comes along at his sign-in, so the shop has to know it first. Later it would change the other one. */
export const settleGuestBasket = async () => {
  await Promise.race([line?.settle(), sleep(LIMIT)])
  line?.drop()
}
