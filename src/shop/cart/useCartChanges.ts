import { REQUEST_API } from '@/api/REQUEST_API'
import type { CartUpdateItem } from '@/api/records/cart'
import { POPUP, Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { handleResponse, PromiseStatus, type StatusResult } from '@/core/results'
import { toActionResult } from '@/state/store/toActionResult'
import { useStore } from '@/state/store/useStore'
import { getCountForProduct } from './cartLines'
import { cartWriter, getCartProblem, reportFailure } from './cartWriter'
import type { CartTurn } from './createCartWriter'
import { useCart } from './useCart'

/** The two changes that every add is made of, for whoever has the turn to write. They fail by throwing. */
const createLineChanges = ({ getRecord, send }: CartTurn) => {
  const sendLine = (line: CartUpdateItem) => send(REQUEST_API.UPDATE_CART([line]))

  return {
    /** Without a count, the product gets one piece more than it has. */
    increment: async (productId: string, dependentStockItemIds?: string[], givenCount?: number) => {
      const count = givenCount ?? getCountForProduct((await getRecord()).items, productId) + 1
      await sendLine({ productId, count, dependentStockItemIds })
    },
    remove: (productId: string) => sendLine({ productId, count: 0 }),
  }
}

export type LineChanges = ReturnType<typeof createLineChanges>

const write = async (
  problem: string,
  task: (turn: CartTurn) => Promise<unknown>,
  getError = reportFailure,
): Promise<StatusResult> => {
  try {
    await cartWriter.write(task)
    return { status: PromiseStatus.SUCCESS }
  } catch (failure) {
    return { status: PromiseStatus.FAIL, error: getError(failure, problem) }
  }
}

/** Changes lines of the basket when it is this change's turn: nothing else is written meanwhile. */
export const changeLines = (
  change: (changes: LineChanges, getRecord: CartTurn['getRecord']) => Promise<unknown>,
): Promise<StatusResult> =>
  write(POPUP.incrementFromCartError, (turn) => change(createLineChanges(turn), turn.getRecord))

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

const hasDiscount = (code: string) =>
  cartWriter.getShown()?.items?.some(({ discount }) => discount?.code.toLowerCase() === code.trim().toLowerCase())

const addDiscount = async (code: string): Promise<StatusResult> => {
  // 422 is how the server refuses a code: nothing worth a line in the log.
  const send = (turn: CartTurn) => turn.send(REQUEST_API.ADD_DISCOUNT(code), [422])
  const result = await write(POPUP.addDiscountError, send, getCartProblem)
  if (result.status === PromiseStatus.SUCCESS) {
    return result
  }
  // Its answer can have got lost, and a code that is in the basket already is refused.
  await cartWriter.settle()
  return hasDiscount(code) ? { status: PromiseStatus.SUCCESS } : result
}

export const useCartAddDiscount = () => addDiscount

const purchaseWithPoints = async (stockItemId: string, reducedPrice: boolean) => {
  const result = await write(POPUP.updateFromCartError, ({ send }) =>
    send(REQUEST_API.PRICE_MODE([{ stockItemId, reducedPrice }])),
  )
  handleResponse(result, noop, Popup.show)
  return result
}

/** Switches a basket line between its price in money and the reduced one with loyalty points, and tells of a failure. */
export const usePurchaseWithPoints = () => purchaseWithPoints

const clearAllCart = () =>
  toActionResult(
    cartWriter.write(async ({ getRecord, send }) => {
      const { record, noteEmptying } = useStore.getState().sentOrder
      // One that is empty already may have become an order.
      if (record && (await getRecord({ isNew: true })).items?.length) {
        noteEmptying()
      }
      await send(REQUEST_API.CLEAR_CART())
    }),
    (failure) => reportFailure(failure, 'Nepodařilo se vysypat nákupní košík'),
  )

/** Takes all products out of the basket. */
export const useClearAllCart = () => clearAllCart
