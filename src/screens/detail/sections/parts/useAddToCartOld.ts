import type { ProductListItem } from '@/api/records/product'
import { useSingleRun } from '@/core/useSingleRun'
import { getAddButtonVariant, handleAddToCartResponse } from '@/shop/cart/useAddToCart'
import { useCartIncrementProductPlusIds } from '@/shop/cart/useCartChanges'

/** The add button of a recommended product: one piece more, never a configured set. */
export const useAddToCartOld = (product: Pick<ProductListItem, 'id' | 'name' | 'normalPrice'>) => {
  const { increment, ids } = useCartIncrementProductPlusIds()
  const isAdded = ids.includes(product.id)

  const { run: onAddPress, isRunning } = useSingleRun(async () =>
    handleAddToCartResponse(await increment(product.id), product.normalPrice),
  )

  return { onAddPress, isAdded, variant: getAddButtonVariant(isRunning, isAdded) }
}
