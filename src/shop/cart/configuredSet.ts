import { getRecords } from '@/api/getRecords'
import type { CartItem } from '@/api/records/cart'
import type { VanillaItem } from '@/api/records/productDetail'
import { checkIsEqual } from '@/core/lists'
import { log } from '@/core/log'
import { findProductLine } from './cartLines'
import type { LineChanges } from './useCartChanges'

export type ChosenItem = Pick<VanillaItem, 'stockItemId'>

/** Compares what the customer has configured with the set in the basket. */
export const checkVanillaProductInfo = (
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
    isVanillaItemsConnectedToTheProductId: getRecords(line?.product.vanillaData?.vanillaGroup).length > 0,
    isVanillaItemsDiff: !!line && chosenIds.length > 0 && !checkIsEqual(basketItemIds, chosenIds),
  }
}

/** The same for components, which compare while they are drawn. */
export const useCheckVanillaProductInfo = checkVanillaProductInfo

/** A set in the basket cannot be rebuilt: with another configuration it is taken out and put in anew. */
export const handleAddingCartProducts = async (
  productId: string,
  { remove, increment }: LineChanges,
  info: ReturnType<typeof checkVanillaProductInfo>,
  stockItemIds?: string[],
) => {
  if (!info.isVanillaItemsConnectedToTheProductId || !info.isVanillaItemsDiff) {
    return increment(productId, stockItemIds)
  }
  await remove(productId)
  try {
    await increment(productId, stockItemIds, 1)
    if (info.productCartCount > 1) {
      await increment(productId, stockItemIds, info.productCartCount)
    }
  } catch (failure) {
    // The customer keeps the set that was in the basket.
    await increment(productId, info.basketItemIds, info.productCartCount).catch((second) =>
      log.error('Could not put the former set back into the basket', second),
    )
    throw failure
  }
}
