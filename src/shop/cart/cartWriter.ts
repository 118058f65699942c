import { AppState } from 'react-native'
import { readAccepted, sendInTurn } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { noteReturn } from '@/api/knowledge'
import { isUnclear, RequestFailure } from '@/api/RequestFailure'
import type { CartRecord } from '@/api/records/cart'
import { showAccepted } from '@/api/reread'
import { log } from '@/core/log'
import { POPUP, Popup } from '@/core/Popup'
import { CART_API, noteCartChange } from '@/data/cart'
import { getKnown, readNewest, setKnown } from '@/data/reading/readNow'
import { canStillArrive, isOrderOwner } from '@/state/order/createSentOrderSlice'
import { connectBasketLine } from '@/state/session/guestBasket'
import { getHolder } from '@/state/session/holder'
import { saveStore } from '@/state/store/persistStore'
import { useStore } from '@/state/store/useStore'
import { type CartTurn, createCartWriter, DroppedWrite } from './createCartWriter'

/** What the customer is told of a failed write. After a lost answer nobody knows a reason. */
export const getCartProblem = (failure: unknown, problem: string) => {
  if (failure instanceof DroppedWrite) {
    return failure.message
  }
  return failure instanceof RequestFailure && isUnclear(failure.kind) ? POPUP.networkError : problem
}

/** The same in the shop's words, where it has any. */
export const reportFailure = (failure: unknown, problem: string) => {
  const text = getCartProblem(failure, problem)
  if (text) {
    void log.error('Could not complete cart update due to error', failure)
  }
  return text && getRequestErrorMessage(failure, text)
}

const getRecord = () => getKnown(CART_API)

const setRecord = (record: CartRecord) => setKnown(record, CART_API)

/** Asks the shop itself. */
export const readCart = () => readNewest(CART_API)

const ORDERED = 'ordered goods'

/** The shop makes an order of its whole basket. One without an answer can still arrive, and take along what is added now. */
const warnOfOpenOrder = () => {
  const state = useStore.getState()
  const { record, noteMixing } = state.sentOrder
  if (record && !record.isMixed && canStillArrive(record) && isOrderOwner(state, record)) {
    noteMixing()
    // Android cuts a toast after its second line.
    Popup.show('Přidané zboží se může stát součástí objednávky, která je ještě na cestě.', 'LONG')
  }
}

/** The one line of all writes to the basket. A change outlives the page that it was made on. */
export const cartWriter = createCartWriter({
  getRecord,
  setRecord,
  readRecord: readCart,
  send: async (...call) => {
    warnOfOpenOrder()
    noteReturn(ORDERED)
    return readAccepted(await sendInTurn(...call).finally(noteCartChange))
  },
  onEmptied: () => useStore.getState().sentOrder.noteEmptying(),
  onLostChanges: (failure) => Popup.show(reportFailure(failure, POPUP.updateFromCartError)),
})

/**
 * Nobody else writes to the basket meanwhile. Once it has begun, only the order itself tells how it ends, and the customer
 * does not wait until the emptied basket has been read.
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

/** The goods have become an order. Nobody waits until the shop says so, which can take a while. */
export const showEmptyCart = () => showAccepted(CART_API, [], (record) => ({ ...record, items: [] }), ORDERED)

// An application in the background may be ended at any time. What the last answer brought must be saved as well.
AppState.addEventListener('change', (state) => {
  if (state !== 'active' && cartWriter.isBusy()) {
    void cartWriter.settle().then(saveStore)
  }
})

const dropForGuest = () => cartWriter.drop(POPUP.networkError)

connectBasketLine({ settle: cartWriter.settle, drop: dropForGuest })
useStore.subscribe((state, former) => {
  if (getHolder(state) !== getHolder(former)) {
    // What a guest has pressed while he signed in is his own.
    if (former.auth.isLoggedIn) cartWriter.drop('')
    else dropForGuest()
  }
})
