import { AppState } from 'react-native'
import { makeRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import { getFailureKind } from '@/api/RequestFailure'
import { getKnownAnswer, setKnownAnswer } from '@/api/readCache'
import type { CartRecord } from '@/api/records/cart'
import { clearCartCache } from '@/api/responseCaches'
import { log } from '@/core/log'
import { POPUP, Popup } from '@/core/Popup'
import { CART_API } from '@/data/cart'
import { provideKey } from '@/data/reading/fetcherConfig'
import { readNow } from '@/data/reading/readNow'
import { saveStore } from '@/state/store/persistStore'
import { useStore } from '@/state/store/useStore'
import { createCartWriter } from './createCartWriter'

/** Logs why a write failed, and gives the text for the customer. */
export const reportFailure = (failure: unknown, problem: string) => {
  void log.error('Could not complete cart update due to error', failure)
  return getRequestErrorMessage(failure, getFailureKind(failure) === 'offline' ? POPUP.networkError : problem)
}

const getKey = () => String(provideKey(CART_API, useStore.getState().environment.url, []))

const getRecord = (): CartRecord | undefined => getKnownAnswer(getKey())

const setRecord = (record: CartRecord) => setKnownAnswer(getKey(), record)

/** Asks the shop itself. */
export const readCart = () => {
  clearCartCache()
  return readNow(CART_API)
}

/** The one line of all writes to the basket. A change outlives the page that it was made on. */
export const cartWriter = createCartWriter({
  getRecord,
  setRecord,
  readRecord: readCart,
  sendCounts: async (lines) => {
    await makeRequest(REQUEST_API.UPDATE_CART(lines))
    // Should the basket be read in its period now, the answer in memory would bring back the old counts.
    clearCartCache()
  },
  onEmptied: () => useStore.getState().sentOrder.noteEmptying(),
  onLostChanges: (failure) => Popup.show(reportFailure(failure, POPUP.updateFromCartError)),
})

/** The goods have become an order: nobody waits until the shop says so. */
export const showEmptyCart = () => {
  clearCartCache()
  const record = getRecord()
  if (record) {
    setRecord({ ...record, items: [] })
  }
}

// An application in the background may be ended at any time. What the last answer brought must be saved as well.
AppState.addEventListener('change', (state) => {
  if (state !== 'active' && cartWriter.isBusy()) {
    void cartWriter.settle().then(saveStore)
  }
})
useStore.subscribe(({ auth }, { auth: former }) => former.isLoggedIn && !auth.isLoggedIn && cartWriter.forgetChanges())
