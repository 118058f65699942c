import { getRecords } from '@/api/getRecords'
import type { CartItem } from '@/api/records/cart'
import type { VanillaItem } from '@/api/records/productDetail'
import { checkIsEqual } from '@/core/lists'
import { log } from '@/core/log'
import { findProductLine } from './cartLines'
import { getInheritedLines } from './inheritChoices'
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

/** `checkVanillaProductInfo` under the name of a hook, for components. */
export const useCheckVanillaProductInfo = checkVanillaProductInfo

/**
 * A set in the basket cannot be rebuilt: with another configuration it is taken out, put in anew, and inherits what was
 * chosen for it. When that fails, the former set comes back in the same way.
 */
export const handleAddingCartProducts = async (
  productId: string,
  { getRecord, remove, increment, inherit }: LineChanges,
  stockItemIds?: string[],
  chosenItems?: readonly ChosenItem[],
) => {
  // Read anew, or services that another device has chosen for the set would be lost with it.
  const { items } = await getRecord({ isNew: !!chosenItems })
  const former = checkVanillaProductInfo(productId, chosenItems, items)
  if (!former.isVanillaItemsConnectedToTheProductId) {
    return increment(productId, stockItemIds)
  }
  if (!former.isVanillaItemsDiff) {
    // Without part ids, the shop keeps the parts of the line.
    return increment(productId)
  }
  const formerLines = getInheritedLines(items, productId)

  const bringBack = async () => {
    const formerItems = former.basketItemIds.map((stockItemId) => ({ stockItemId }))
    const present = checkVanillaProductInfo(productId, formerItems, (await getRecord({ isNew: true })).items)
    if (present.productCartCount === former.productCartCount && !present.isVanillaItemsDiff) {
      return
    }
    if (present.productCartCount > 0) {
      await remove(productId)
    }
    await increment(productId, former.basketItemIds, former.productCartCount)
    await inherit(productId, formerLines)
  }

  try {
    await remove(productId)
    await increment(productId, stockItemIds, 1)
    if (former.productCartCount > 1) {
      await increment(productId, stockItemIds, former.productCartCount)
    }
  } catch (failure) {
    await bringBack().catch((second) => {
      void log.error('Could not put the former set back into the basket', second)
      throw new Error('Sestavu se nepodařilo změnit ani vrátit. Zkontrolujte prosím košík.')
    })
    throw failure
  }
  await inherit(productId, formerLines)
}
