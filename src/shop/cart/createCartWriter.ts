import type { CartRecord, CartUpdateItem } from '@/api/records/cart'
import { POPUP } from '@/core/Popup'
import { noop } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { type CartChange, layChanges } from './cartChanges'
import { getCartProductsCount } from './cartLines'

const SEND_DELAY = TimeUtils.second

type Doors = {
  /** The record that all readers share: the last one that the shop sent. */
  getRecord: () => CartRecord | undefined
  setRecord: (record: CartRecord) => void
  /** Asks the shop itself. */
  readRecord: () => Promise<CartRecord | undefined>
  sendCounts: (lines: CartUpdateItem[]) => Promise<unknown>
  /** The customer is taking the last goods out. */
  onEmptied: () => void
  /** The customer's presses could not be sent. */
  onLostChanges: (failure: unknown) => void
}

/** What the shop does not know of yet. */
export type UnsentChanges = {
  changes: readonly CartChange[]
  /** The basket as it will be when the shop has accepted what is being sent. */
  sentRecord?: CartRecord
}

export const showCart = (record: CartRecord, { changes, sentRecord }: UnsentChanges) =>
  layChanges(sentRecord ?? record, changes)

/**
 * The one line in which all writes to the basket wait. The shop is told whole counts, not differences: two writes that
 * counted from the same record would undo each other, so each works out its count when its turn comes. Presses on the
 * steppers are gathered for a second; any other write sends them first.
 */
export const createCartWriter = ({ getRecord, setRecord, readRecord, sendCounts, onEmptied, onLostChanges }: Doors) => {
  const listeners = new Set<() => void>()
  let unsent: UnsentChanges = { changes: [] }
  let line: Promise<unknown> = Promise.resolve()
  let turnsWaiting = 0
  let timer: ReturnType<typeof setTimeout> | undefined
  /** Whether the shared record tells the counts that the shop keeps. */
  let isCertain = true
  /** The shop has done something since, so that its prices are not those of the shared record. */
  let isOutdated = false
  let lostSends = 0

  /** Something waits, is being sent or read again. */
  const isBusy = () => turnsWaiting > 0 || timer !== undefined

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
    const record = await readRecord()
    if (record) {
      setRecord(record)
      isCertain = true
      isOutdated = false
    }
  }

  const getCertainRecord = async ({ isNew = false } = {}) => {
    if (isNew || !isCertain || !getRecord()) {
      await readAgain()
    }
    const record = getRecord()
    if (!isCertain || !record) {
      throw new Error(POPUP.updateFromCartError)
    }
    return record
  }

  const endTurn = async () => {
    // The basket is read after the last of several writes, unless the next one has nothing to count from.
    const isLast = turnsWaiting === 1 && unsent.changes.length === 0
    if ((isLast && isOutdated) || !isCertain) {
      // Only the write decides what the customer is told. The next one reads first if this fails.
      await readAgain().catch(noop)
    }
    turnsWaiting -= 1
    notify()
  }

  /** A failure is told at once, a success when the new basket is there. */
  const takeTurn = async <Result>(write: () => Promise<Result>) => {
    turnsWaiting += 1
    notify()
    const turn = line.then(write)
    const end = turn
      .catch(() => {
        isCertain = false
      })
      .then(endTurn)
    line = end
    const result = await turn
    await end
    return result
  }

  const stopTimer = () => {
    clearTimeout(timer)
    timer = undefined
  }

  const sendChanges = async () => {
    const record = await getCertainRecord()
    const { changes } = unsent
    const sentRecord = layChanges(record, changes)
    const changedIds = changes.flatMap(({ productId, replaced }) => [productId, replaced?.product.id])
    const lines = sentRecord.items?.filter(({ product }) => changedIds.includes(product.id)) ?? []
    stopTimer()
    setUnsent({ changes: [], sentRecord })
    if (getCartProductsCount(record.items) && !getCartProductsCount(sentRecord.items)) {
      onEmptied()
    }
    isOutdated = true
    await sendCounts(lines.map(({ count, product }) => ({ count, productId: product.id })))

    if (getRecord() === record) {
      setRecord(sentRecord)
    } else {
      // Another record came meanwhile, perhaps even another customer's.
      isCertain = false
    }
  }

  const forgetChanges = () => {
    stopTimer()
    setUnsent({ changes: [] })
  }

  const endSending = () => {
    if (unsent.sentRecord) {
      setUnsent({ changes: unsent.changes })
    } else {
      // There was nothing to count from. The customer is told, so the presses must not come back later.
      forgetChanges()
    }
  }

  /** Sends what waits for the end of the second. */
  const flush = () => {
    if (timer !== undefined) {
      stopTimer()
      takeTurn(() => sendChanges().finally(endSending)).catch((failure) => {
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
    forgetChanges,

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

    /**
     * Any other write. The record that it is given is the shop's, with all earlier writes in it; a new one also tells what
     * another device has written.
     */
    write: <Result>(task: (getRecord: typeof getCertainRecord) => Promise<Result>) => {
      flush()
      return takeTurn(async () => {
        const result = await task(getCertainRecord)
        isCertain = false
        return result
      })
    },
  }
}
