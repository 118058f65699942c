import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { type Cache, useSWRConfig } from 'swr'
import { makeRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { CartRecord } from '@/api/records/cart'
import { clearCartCache } from '@/api/responseCaches'
import { log } from '@/core/log'
import { POPUP, Popup } from '@/core/Popup'
import type { ActionResult } from '@/core/results'
import { CART_API } from '@/data/cart'
import { fetchForCache, provideKey } from '@/data/fetcherConfig'
import { useStore } from '@/state/store/useStore'
import { type CartWriter, createCartWriter, showCart } from './createCartWriter'

type Mutate = ReturnType<typeof useSWRConfig>['mutate']

/** Logs why a write failed, and gives the text for the customer. */
export const reportFailure = (failure: unknown, problem: string) => {
  void log.error('Could not complete cart update due to error', failure)
  return getRequestErrorMessage(failure, problem)
}

const getKey = () => String(provideKey(CART_API, useStore.getState().environment.url, []))

/** A basket that the customer has emptied says nothing about an order whose answer was lost. */
export const forgetUnansweredOrder = () => useStore.getState().orderNote.setIsUnanswered(false)

const connectCartWriter = (cache: Cache, mutate: Mutate) => {
  const writer = createCartWriter({
    getRecord: () => cache.get(getKey())?.data,
    // Reads that set out before are dropped by the cache: they may hold the old basket.
    setRecord: (record) => void mutate(getKey(), record, { revalidate: false }),
    readRecord: () => {
      clearCartCache()
      return fetchForCache(CART_API, getKey())
    },
    sendCounts: async (lines) => {
      await makeRequest(REQUEST_API.UPDATE_CART(lines))
      // Should the basket be read in its period now, the answer in memory would bring back the old counts.
      clearCartCache()
    },
    onEmptied: forgetUnansweredOrder,
    onLostChanges: (failure) => Popup.show(reportFailure(failure, POPUP.updateFromCartError)),
  })
  // An application in the background may be ended at any time.
  AppState.addEventListener('change', (state) => state !== 'active' && writer.flush())
  useStore.subscribe(({ auth }, { auth: former }) => former.isLoggedIn && !auth.isLoggedIn && writer.forgetChanges())
  return writer
}

const writers = new WeakMap<Cache, CartWriter>()

const getCartWriter = (cache: Cache, mutate: Mutate) => {
  const writer = writers.get(cache) ?? connectCartWriter(cache, mutate)
  writers.set(cache, writer)
  return writer
}

/** The one line of all writes to the basket. It lives as long as the read cache, so a change outlives the page. */
export const useCartWriter = () => {
  const { cache, mutate } = useSWRConfig()
  return getCartWriter(cache, mutate)
}

/** A turn for an action of the store, which answers a failure instead of throwing it. */
export const useStoreWrite = () => {
  const { write } = useCartWriter()
  return (action: Parameters<typeof write<ActionResult>>[0]): Promise<ActionResult> =>
    write(action).catch((failure) => ({ ok: false, error: getRequestErrorMessage(failure) }))
}

/** The record with the presses that the shop does not know of yet. */
export const useShownCart = (record?: CartRecord) => {
  const { subscribe, getUnsent } = useCartWriter()
  const unsent = useSyncExternalStore(subscribe, getUnsent)
  return record && showCart(record, unsent)
}
