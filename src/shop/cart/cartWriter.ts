import { AppState } from 'react-native'
import { readAccepted, sendInTurn } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { isUnclear, RequestFailure } from '@/api/RequestFailure'
import type { CartRecord } from '@/api/records/cart'
import { reread, showAccepted } from '@/api/reread'
import { log } from '@/core/log'
import { POPUP, Popup } from '@/core/Popup'
import { sleep } from '@/core/presence'
import { TimeUtils } from '@/core/TimeUtils'
import { CART_API, noteCartChange } from '@/data/cart'
import { getKnown, readFromShop, setKnown } from '@/data/reading/readFromShop'
import { canStillArrive, isOrderOwner } from '@/state/order/createSentOrderSlice'
import { connectBasketQueue } from '@/state/session/guestBasket'
import { getHolder } from '@/state/session/holder'
import { saveStore } from '@/state/store/persistStore'
import { useStore } from '@/state/store/useStore'
import { CancelledWrite, type CartTurn, createCartWriter } from './createCartWriter'

/** What the customer is told of a failed write. After a lost answer nobody knows a reason. */
export const getCartProblem = (failure: unknown, problem: string) => {
  if (failure instanceof CancelledWrite) {
    return failure.message
  }
  return failure instanceof RequestFailure && isUnclear(failure.kind) ? POPUP.networkError : problem
}

/** What the customer is told, in the shop's words where it has any. Logs the failure, too. */
export const reportFailure = (failure: unknown, problem: string) => {
  const text = getCartProblem(failure, problem)
  if (text) {
    void log.error('Could not complete cart update due to error', failure)
  }
  return text && getRequestErrorMessage(failure, text)
}

const getRecord = () => getKnown(CART_API)

const setRecord = (record: CartRecord) => setKnown(record, CART_API)

/** Reads the basket from the shop, not from the cache. */
export const readCart = () => readFromShop(CART_API)

/** Warns once while an order has no answer yet: it can still arrive, and then takes along what is added now. */
const warnOfOpenOrder = () => {
  const state = useStore.getState()
  const { record, noteMixing } = state.sentOrder
  if (record && !record.isMixed && canStillArrive(record) && isOrderOwner(state, record)) {
    noteMixing()
    // Android cuts a toast after its second line.
    Popup.show('Přidané zboží se může stát součástí objednávky, která je ještě na cestě.', 'LONG')
  }
}

/** The one queue of all writes to the basket. It belongs to no page, so leaving a page loses no change. */
export const cartWriter = createCartWriter({
  getRecord,
  setRecord,
  readRecord: readCart,
  send: async (...call) => {
    warnOfOpenOrder()
    return readAccepted(await sendInTurn(...call).finally(noteCartChange))
  },
  onEmptied: () => useStore.getState().sentOrder.noteEmptying(),
  onLostChanges: (failure) => Popup.show(reportFailure(failure, POPUP.updateFromCartError)),
  // Otherwise the basket would lack what was just put in for up to a minute. A connection that has dropped needs a moment.
  onUnread: () => void sleep(TimeUtils.second).then(() => reread(CART_API)),
})

/**
 * Runs an order when its turn has come: nothing else changes the basket meanwhile. Gives the result of the order
 * itself, without waiting until the emptied basket has been read.
 */
export const takeTurnForOrder = <Result>(order: (turn: CartTurn) => Promise<Result>) =>
  new Promise<Result>((resolve, reject) => {
    const write = (turn: CartTurn) => {
      const ordering = order(turn)
      resolve(ordering)
      return ordering
    }
    cartWriter.write(write).catch(reject)
  })

/** The goods have become an order: nobody waits until the shop has told of the emptied basket. */
export const showEmptyCart = () => showAccepted(CART_API, [], (record) => ({ ...record, items: [] }))

// In the background the application may be ended at any time: send what waits, and save what the answers brought.
AppState.addEventListener('change', (state) => {
  if (state !== 'active' && cartWriter.isBusy()) {
    void cartWriter.settle().then(saveStore)
  }
})

const dropForGuest = () => cartWriter.cancelAll(POPUP.networkError)

connectBasketQueue({ settle: cartWriter.settle, drop: dropForGuest })
useStore.subscribe((state, former) => {
  if (getHolder(state) !== getHolder(former)) {
    // A guest who has signed in is still here: tell him that his last changes are lost.
    if (former.auth.isLoggedIn) cartWriter.cancelAll('')
    else dropForGuest()
  }
})
