import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import { RequestFailure } from '@/api/RequestFailure'
import type { CartItem, CartUpdateItem } from '@/api/records/cart'
import { POPUP, Popup } from '@/core/Popup'
import { noop } from '@/core/presence'
import { handleResponse, PromiseStatus, type StatusResult } from '@/core/results'
import { toActionResult } from '@/state/store/toActionResult'
import { useStore } from '@/state/store/useStore'
import { getCountForProduct } from './cartLines'
import { cartWriter, getCartProblem, reportFailure } from './cartWriter'
import type { CartTurn } from './createCartWriter'
import { inheritChoices } from './inheritChoices'
import { useCartData } from './useCart'

/** The steps of an add, for the write whose turn has come. `increment` and `remove` throw when they fail. */
const createLineChanges = (turn: CartTurn) => {
  const { getRecord, send } = turn
  const sendLine = (line: CartUpdateItem) => send(REQUEST_API.UPDATE_CART([line]))

  return {
    getRecord,
    /** Without a count, the product gets one piece more than it has. */
    increment: async (productId: string, dependentStockItemIds?: string[], givenCount?: number) => {
      const count = givenCount ?? getCountForProduct((await getRecord()).items, productId) + 1
      await sendLine({ productId, count, dependentStockItemIds })
    },
    remove: (productId: string) => sendLine({ productId, count: 0 }),
    /** Gives a line that was put in anew what was chosen for the former ones. */
    inherit: (productId: string, formerLines: readonly CartItem[]) =>
      inheritChoices(turn, productId, formerLines).catch((failure) =>
        Popup.show(reportFailure(failure, POPUP.updateFromCartError)),
      ),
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
export const changeLines = (change: (changes: LineChanges) => Promise<unknown>): Promise<StatusResult> =>
  write(POPUP.incrementFromCartError, (turn) => change(createLineChanges(turn)))

const increment = (...line: Parameters<LineChanges['increment']>) =>
  changeLines((changes) => changes.increment(...line))

const remove = (productId: string) => changeLines((changes) => changes.remove(productId))

/** The basket as the add button of one product needs it. */
export const useAddToCartInfo = (productId: string) => {
  const data = useCartData()
  return { data, increment, remove, isAdded: getCountForProduct(data?.items, productId) > 0 }
}

export const useCartIncrementProductPlusIds = () => {
  const data = useCartData()
  return { increment, ids: data?.items?.filter(({ count }) => count > 0).map(({ product }) => product.id) ?? [] }
}

const hasDiscount = (code: string) =>
  cartWriter.getShown()?.items?.some(({ discount }) => discount?.code.toLowerCase() === code.trim().toLowerCase())

/** Refused codes get one text. Only a valid code that does not go with a price for points gets the shop's own. */
const getDiscountProblem = (failure: unknown, problem: string) =>
  failure instanceof RequestFailure && failure.response?.data.code === 1033
    ? getRequestErrorMessage(failure, problem)
    : getCartProblem(failure, problem)

const addDiscount = async (code: string): Promise<StatusResult> => {
  // 422 is how the server refuses a code: nothing worth a line in the log.
  const send = (turn: CartTurn) => turn.send(REQUEST_API.ADD_DISCOUNT(code), [422])
  const result = await write(POPUP.addDiscountError, send, getDiscountProblem)
  if (result.status === PromiseStatus.SUCCESS) {
    return result
  }
  // The code may be in the basket all the same: the answer got lost, or an earlier try had put it there and the shop
  // refuses it twice.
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
      // An empty basket may have become an order already: then it was not the customer who emptied it.
      if (record && (await getRecord({ isNew: true })).items?.length) {
        noteEmptying()
      }
      await send(REQUEST_API.CLEAR_CART())
    }),
    (failure) => reportFailure(failure, 'Nepodařilo se vysypat nákupní košík'),
  )

/** Takes all products out of the basket. */
export const useClearAllCart = () => clearAllCart
