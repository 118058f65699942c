import { makeRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { CartRecord, CartUpdateItem } from '@/api/records/cart'
import { POPUP } from '@/core/Popup'
import { PromiseStatus, type StatusResult } from '@/core/results'
import { toActionResult } from '@/state/store/toActionResult'
import { useStore } from '@/state/store/useStore'
import { getCountForProduct } from './cartLines'
import { cartWriter, reportFailure } from './cartWriter'
import { useCart } from './useCart'

/** The two changes that every add is made of, for whoever has the turn to write. They fail by throwing. */
const createLineChanges = (getRecord: () => Promise<CartRecord>) => {
  const send = (line: CartUpdateItem) => makeRequest(REQUEST_API.UPDATE_CART([line]))

  return {
    /** Without a count, the product gets one piece more than it has. */
    increment: async (productId: string, dependentStockItemIds?: string[], givenCount?: number) => {
      const count = givenCount ?? getCountForProduct((await getRecord()).items, productId) + 1
      await send({ productId, count, dependentStockItemIds })
    },
    remove: (productId: string) => send({ productId, count: 0 }),
  }
}

export type LineChanges = ReturnType<typeof createLineChanges>

const toResult = async (change: Promise<unknown>, problem: string): Promise<StatusResult> => {
  try {
    await change
  } catch (failure) {
    return { status: PromiseStatus.FAIL, error: reportFailure(failure, problem) }
  }
  return { status: PromiseStatus.SUCCESS }
}

/** Changes lines of the basket when it is this change's turn: nothing else is written meanwhile. */
export const changeLines = (
  change: (changes: LineChanges, getRecord: () => Promise<CartRecord>) => Promise<unknown>,
): Promise<StatusResult> =>
  toResult(
    cartWriter.write((getRecord) => change(createLineChanges(getRecord), getRecord)),
    POPUP.incrementFromCartError,
  )

const increment = (...line: Parameters<LineChanges['increment']>) =>
  changeLines((changes) => changes.increment(...line))

const remove = (productId: string) => changeLines((changes) => changes.remove(productId))

/** The basket around one product. */
export const useAddToCartInfo = (productId: string) => {
  const { data, mutate } = useCart()
  return { data, mutate, increment, remove, isAdded: getCountForProduct(data?.items, productId) > 0 }
}

export const useCartIncrementProductPlusIds = () => {
  const { data } = useCart()
  return { increment, ids: data?.items?.filter(({ count }) => count > 0).map(({ product }) => product.id) ?? [] }
}

const addDiscount = async (code: string): Promise<StatusResult> => {
  try {
    // 422 is how the server refuses a code: nothing worth a line in the log.
    await cartWriter.write(() => makeRequest(REQUEST_API.ADD_DISCOUNT(code), [422]))
  } catch {
    return { status: PromiseStatus.FAIL, error: POPUP.addDiscountError }
  }
  return { status: PromiseStatus.SUCCESS }
}

export const useCartAddDiscount = () => addDiscount

const purchaseWithPoints = (stockItemId: string, reducedPrice: boolean) =>
  toResult(
    cartWriter.write(() => makeRequest(REQUEST_API.PRICE_MODE([{ stockItemId, reducedPrice }]))),
    POPUP.updateFromCartError,
  )

/** Switches a basket line between its price in money and the reduced one with loyalty points. */
export const usePurchaseWithPoints = () => purchaseWithPoints

const clearAllCart = () =>
  toActionResult(
    cartWriter.write(async (getRecord) => {
      const { record, noteEmptying } = useStore.getState().sentOrder
      // One that is empty already may have become an order.
      if (record && (await getRecord({ isNew: true })).items?.length) {
        noteEmptying()
      }
      await makeRequest(REQUEST_API.CLEAR_CART())
    }),
    (failure) => getRequestErrorMessage(failure, 'Nepodařilo se vysypat nákupní košík'),
  )

export const useClearAllCart = () => clearAllCart
