import type { makeRequest } from '@/api/client'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { CartRecord } from '@/api/records/cart'
import { POPUP } from '@/core/Popup'
import { noop } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { applyChanges, type CartChange } from './cartChanges'
import { findProductLine, getCartProductsCount } from './cartLines'
import { inheritChoices } from './inheritChoices'

const SEND_DELAY = TimeUtils.second

type Send = typeof makeRequest

type Options = {
  /** The record that all readers share: the last one that the shop sent. */
  getRecord: () => CartRecord | undefined
  setRecord: (record: CartRecord) => void
  /** Asks the shop itself. */
  readRecord: () => Promise<CartRecord>
  send: Send
  /** The customer is taking the last goods out. */
  onEmptied: () => void
  /** The customer's presses could not be sent. */
  onLostChanges: (failure: unknown) => void
  /** The basket could not be read after a write. */
  onUnread: () => void
}

/** What the shop does not know of yet. */
export type UnsentChanges = {
  changes: readonly CartChange[]
  /** The basket as it will be when the shop has accepted what is being sent. */
  sentRecord?: CartRecord
}

/** Thrown by a write that was cancelled. Its message is for the customer, and empty for a customer who has left. */
export class CancelledWrite extends Error {}

/** What a write may use while it is its turn. */
export type CartTurn = {
  /** The record is the shop's, with all earlier writes in it; a new one also tells what another device has written. */
  getRecord: (options?: { isNew?: boolean }) => Promise<CartRecord>
  /** Throws when the write was cancelled, so that it cannot change the basket of the next customer. */
  send: Send
}

export const showCart = (record: CartRecord, { changes, sentRecord }: UnsentChanges) =>
  applyChanges(sentRecord ?? record, changes)

/**
 * The one queue of all writes to the basket. The shop is told whole counts, not differences: two writes that counted
 * from the same record would undo each other, so each works out its count when its turn comes. Presses on the steppers
 * are gathered for a second; any other write sends them first.
 */
export const createCartWriter = (options: Options) => {
  const { getRecord, setRecord, readRecord, send, onEmptied, onLostChanges, onUnread } = options
  const listeners = new Set<() => void>()
  let unsent: UnsentChanges = { changes: [] }
  let queue: Promise<unknown> = Promise.resolve()
  /** The `reject` of each write that has not ended. */
  const unfinished = new Set<(reason: CancelledWrite) => void>()
  let timer: ReturnType<typeof setTimeout> | undefined
  /** Whether the shared record has the counts that the shop keeps. */
  let hasShopCounts = true
  let lostSends = 0
  let readings = 0
  let newestKept = 0

  const isBusy = () => unfinished.size > 0 || timer !== undefined

  const notify = () => {
    for (const listener of listeners) {
      listener()
    }
  }

  const setUnsent = (next: UnsentChanges) => {
    unsent = next
    notify()
  }

  const readAgain = async () => {
    readings += 1
    const own = readings
    const record = await readRecord()
    // A write can give up waiting for its reading, or be cancelled. The late answer must not replace a newer one.
    if (own > newestKept) {
      newestKept = own
      setRecord(record)
      hasShopCounts = true
    }
  }

  const getShopRecord = async ({ isNew = false } = {}) => {
    if (isNew || !hasShopCounts || !getRecord()) {
      await readAgain()
    }
    const record = getRecord()
    if (!hasShopCounts || !record) {
      throw new Error(POPUP.updateFromCartError)
    }
    return record
  }

  const readAfterTurn = async () => {
    // Of several writes, only the last is followed by a reading, unless the next one has nothing to count from.
    const isLast = unfinished.size <= 1 && unsent.changes.length === 0
    if (isLast || !hasShopCounts) {
      // Only the write decides what the customer is told. If this reading fails, the next write reads first.
      await readAgain().catch(onUnread)
    }
  }

  /** A failure is told at once, a success when the new basket is there. */
  const takeTurn = <Result>(write: (turn: CartTurn) => Promise<Result>) =>
    new Promise<Result>((resolve, reject) => {
      const checkPresence = () => {
        if (!unfinished.has(reject)) {
          throw new CancelledWrite()
        }
      }
      const turn: CartTurn = {
        getRecord: (options) => getShopRecord(options).finally(checkPresence),
        send: async (...call) => {
          checkPresence()
          return send(...call)
        },
      }
      const run = async (earlier: Promise<unknown>) => {
        await earlier
        let tell = noop
        try {
          checkPresence()
          const result = await write(turn)
          tell = () => resolve(result)
        } catch (failure) {
          hasShopCounts = false
          reject(failure)
        }
        await readAfterTurn()
        unfinished.delete(reject)
        notify()
        tell()
      }
      unfinished.add(reject)
      notify()
      queue = run(queue)
    })

  const stopTimer = () => {
    clearTimeout(timer)
    timer = undefined
  }

  const forgetChanges = () => {
    stopTimer()
    setUnsent({ changes: [] })
  }

  /** An ended offer leaves its services to the product that takes its place. */
  const inheritFromOffers = async (turn: CartTurn, { items = [] }: CartRecord, changes: readonly CartChange[]) => {
    for (const offer of items) {
      const productId = changes.find(({ replaced }) => replaced?.product.id === offer.product.id)?.productId
      if (productId) {
        await inheritChoices(turn, productId, [offer], !!findProductLine(items, productId)).catch((failure) => {
          hasShopCounts = false
          onLostChanges(failure)
        })
      }
    }
  }

  const sendChanges = async (turn: CartTurn) => {
    const record = await turn.getRecord().catch((failure) => {
      // The customer is told: do not send his presses later. After a cancellation, those that wait here are the next
      // customer's.
      if (!(failure instanceof CancelledWrite)) forgetChanges()
      throw failure
    })
    const { changes } = unsent
    const sentRecord = applyChanges(record, changes)
    const lines = sentRecord.items?.filter((line, place) => line !== record.items?.[place]) ?? []
    stopTimer()
    setUnsent({ changes: [], sentRecord })
    if (getCartProductsCount(record.items) && !getCartProductsCount(sentRecord.items)) {
      onEmptied()
    }
    try {
      await turn.send(REQUEST_API.UPDATE_CART(lines.map(({ count, product }) => ({ count, productId: product.id }))))
      // Another record may have come meanwhile. After a cancellation, it is another customer's.
      hasShopCounts = getRecord() === record
      if (unsent.sentRecord === sentRecord) {
        setRecord(sentRecord)
      }
      await inheritFromOffers(turn, record, changes)
    } finally {
      // After a cancellation, the changes of the next customer may be on their way.
      if (unsent.sentRecord === sentRecord) {
        setUnsent({ changes: unsent.changes })
      }
    }
  }

  /** Sends what waits for the end of the second. */
  const flush = () => {
    if (timer !== undefined) {
      stopTimer()
      takeTurn(sendChanges).catch((failure) => {
        lostSends += 1
        onLostChanges(failure)
      })
    }
  }

  const sendSoon = (...changes: CartChange[]) => {
    clearTimeout(timer)
    timer = setTimeout(flush, SEND_DELAY)
    setUnsent({ ...unsent, changes: [...unsent.changes, ...changes] })
  }

  const subscribe = (listener: () => void) => {
    listeners.add(listener)
    return () => {
      listeners.delete(listener)
    }
  }

  const untilIdle = () =>
    new Promise<void>((resolve) => {
      const check = () => {
        if (!isBusy()) {
          stop()
          resolve()
        }
      }
      const stop = subscribe(check)
      check()
    })

  const getShown = () => {
    const record = getRecord()
    return record && showCart(record, unsent)
  }

  return {
    getUnsent: () => unsent,
    /** The basket that the customer sees, or nothing before it was read. */
    getShown,
    isBusy,
    subscribe,

    /** Cancels all waiting writes. The one under way may end, but blocks nobody. */
    cancelAll: (text: string) => {
      flush()
      for (const end of unfinished) end(new CancelledWrite(text))
      unfinished.clear()
      queue = Promise.resolve()
      forgetChanges()
    },

    /** Counts at once on the screen and soon in the shop. Gives the basket as it will be, or nothing before it was read. */
    change: (change: CartChange) => {
      if (getRecord()) {
        sendSoon(change)
      }
      return getShown()
    },

    /** Any update makes the shop hold the goods for longer, even one without a line. */
    renew: () => {
      sendSoon()
      return untilIdle()
    },

    /** Sends what waits, and says whether the shop has everything that the customer pressed. */
    settle: async () => {
      const lostBefore = lostSends
      flush()
      await untilIdle()
      return lostSends === lostBefore
    },

    /** Any other write. */
    write: <Result>(task: (turn: CartTurn) => Promise<Result>) => {
      flush()
      return takeTurn(async (turn) => {
        const result = await task(turn)
        hasShopCounts = false
        // A reading that began before can still bring the former basket.
        newestKept = readings
        return result
      })
    },
  }
}
