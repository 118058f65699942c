import { makeRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import type { CartItem } from '@/api/records/cart'
import type { VanillaItem } from '@/api/records/productDetail'
import type { SellingOptionUpdate } from '@/api/records/sellingOption'
import { ButtonVariant } from '@/components/buttons/Button'
import { logAddToCartEvent } from '@/core/analyticsEvents'
import { checkIsEqual } from '@/core/lists'
import { log } from '@/core/log'
import { POPUP, Popup } from '@/core/Popup'
import { isDefined } from '@/core/presence'
import { handleResponse, PromiseStatus, type StatusResult } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { findProductLine, getCountForProduct } from './cartLines'
import {
  useSellingOptionsSelectedDetailIds,
  useSellingOptionsSelectedProductDetailId,
  useSellingOptionsSelectZustand,
} from './sellingOptions'
import { useCart } from './useCart'

type ChosenItem = Pick<VanillaItem, 'stockItemId'>
type AddedProduct = { id: string; name: string; normalPrice?: number }

const changeCart = async (
  definition: RequestApiDef,
  reread: () => Promise<unknown>,
  problem: string,
): Promise<StatusResult> => {
  try {
    await makeRequest(definition)
  } catch (failure) {
    void log.error('Could not complete cart update due to error', failure)
    return { status: PromiseStatus.FAIL, error: getRequestErrorMessage(failure, problem) }
  }
  await reread()
  return { status: PromiseStatus.SUCCESS }
}

/** The basket with the two changes that every add is made of. */
const useChangeableCart = () => {
  const { data, mutate } = useCart()

  /** Counting from an unread basket would take away the pieces that are in it. */
  const getNextCount = async (productId: string) => {
    const cart = data ?? (await mutate())
    return cart && getCountForProduct(cart.items, productId) + 1
  }

  /** The count is absolute. Without one, the product gets one piece more than it has. */
  const increment = async (
    productId: string,
    dependentStockItemIds?: string[],
    givenCount?: number,
  ): Promise<StatusResult> => {
    const count = givenCount ?? (await getNextCount(productId))
    return count
      ? changeCart(
          REQUEST_API.UPDATE_CART([{ productId, count, dependentStockItemIds }]),
          mutate,
          POPUP.incrementFromCartError,
        )
      : { status: PromiseStatus.FAIL, error: POPUP.updateFromCartError }
  }

  const remove = (productId: string) =>
    changeCart(REQUEST_API.UPDATE_CART([{ productId, count: 0 }]), mutate, POPUP.incrementFromCartError)

  return { data, mutate, increment, remove }
}

/** The basket around one product. */
export const useAddToCartInfo = (productId: string) => {
  const cart = useChangeableCart()
  return { ...cart, isAdded: isDefined(findProductLine(cart.data?.items, productId)) }
}

export const useCartIncrementProductPlusIds = () => {
  const { data, increment } = useChangeableCart()
  return { increment, ids: data?.items?.map(({ product }) => product.id) ?? [] }
}

export const useCartAddDiscount = () => {
  const { mutate } = useCart()

  return async (code: string): Promise<StatusResult> => {
    try {
      // 422 is how the server refuses a code: nothing worth a line in the log.
      await makeRequest(REQUEST_API.ADD_DISCOUNT(code), [422])
    } catch {
      return { status: PromiseStatus.FAIL, error: POPUP.addDiscountError }
    }
    await mutate()
    return { status: PromiseStatus.SUCCESS }
  }
}

/** Switches a basket line between its price in money and the reduced one with loyalty points. */
export const usePurchaseWithPoints = () => {
  const { mutate } = useCart()
  return (stockItemId: string, reducedPrice: boolean) =>
    changeCart(REQUEST_API.PRICE_MODE([{ stockItemId, reducedPrice }]), mutate, POPUP.updateFromCartError)
}

export const handleAddToCartResponse = (result: StatusResult, { normalPrice }: AddedProduct, withToast = true) => {
  handleResponse(
    result,
    () => {
      if (isDefined(normalPrice)) {
        void logAddToCartEvent(normalPrice)
      }
      if (withToast) {
        Popup.show(POPUP.addNewToCart)
      }
    },
    Popup.show,
  )
  return result
}

/** Compares what the customer has configured with the set in the basket. */
export const useCheckVanillaProductInfo = (
  productId: string,
  chosenItems: readonly ChosenItem[] = [],
  lines: readonly CartItem[] = [],
) => {
  const line = findProductLine(lines, productId)
  // Services chosen in the basket are attached in the same way, but no part of the set.
  const basketItemIds = (line?.hooks ?? []).flatMap(({ product, sellingOption }) =>
    sellingOption ? [] : (product?.id ?? []),
  )
  const chosenIds = chosenItems.map(({ stockItemId }) => stockItemId)
  return {
    productCartCount: line?.count ?? 0,
    basketItemIds,
    isVanillaItemsConnectedToTheProductId: !!line?.product.vanillaData?.vanillaGroup.length,
    isVanillaItemsDiff: !!line && chosenIds.length > 0 && !checkIsEqual(basketItemIds, chosenIds),
  }
}

type ChangeableCart = ReturnType<typeof useChangeableCart>

/** A set in the basket cannot be rebuilt: with another configuration it is taken out and put in anew. */
export const handleAddingCartProducts = async (
  productId: string,
  { remove, increment }: Pick<ChangeableCart, 'remove' | 'increment'>,
  info: ReturnType<typeof useCheckVanillaProductInfo>,
  stockItemIds?: string[],
): Promise<StatusResult> => {
  if (!info.isVanillaItemsConnectedToTheProductId || !info.isVanillaItemsDiff) {
    return increment(productId, stockItemIds)
  }
  const removed = await remove(productId)
  if (removed.status === PromiseStatus.FAIL) {
    return removed
  }
  const added = await increment(productId, stockItemIds, 1)
  if (added.status === PromiseStatus.FAIL) {
    // The customer keeps the set that was in the basket.
    await increment(productId, info.basketItemIds, info.productCartCount)
    return added
  }
  return info.productCartCount > 1 ? increment(productId, stockItemIds, info.productCartCount) : added
}

/** Chooses the services that were ticked on the product's page before it came into the basket. */
export const useSelectTickedServices = (select: (choice: SellingOptionUpdate) => Promise<unknown>) => {
  const tickedIds = useSellingOptionsSelectedDetailIds()
  const tickedProductId = useSellingOptionsSelectedProductDetailId()

  return async (productId: string) => {
    for (const sellingOptionId of productId === tickedProductId ? tickedIds : []) {
      await select({ sellingOptionId, stockItemId: productId })
    }
  }
}

/** The add button of a product: also for configured sets, with the services ticked on the product's page. */
export const useAddToCart = (
  id: string,
  name: string,
  normalPrice?: number,
  stockItemIds?: string[],
  chosenItems?: readonly ChosenItem[],
) => {
  const { data, isAdded, mutate, increment, remove } = useAddToCartInfo(id)
  const info = useCheckVanillaProductInfo(id, chosenItems, data?.items)
  const select = useSellingOptionsSelectZustand()
  const selectTickedServices = useSelectTickedServices(async (choice) => {
    await select(choice)
    await mutate()
  })

  const { run: onAddPress, isRunning } = useSingleRun(async () => {
    const result = await handleAddingCartProducts(id, { remove, increment }, info, stockItemIds)
    handleAddToCartResponse(result, { id, name, normalPrice }, false)
    await selectTickedServices(id)
    return result
  })

  return { onAddPress, variant: getAddButtonVariant(isRunning, isAdded), isVanillaItemsDiff: info.isVanillaItemsDiff }
}

export const getAddButtonVariant = (isAdding: boolean, isAdded: boolean) => {
  const restingVariant = isAdded ? ButtonVariant.SUCCESS : ButtonVariant.NORMAL
  return isAdding ? ButtonVariant.LOADING : restingVariant
}
