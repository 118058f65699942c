import type { ProductListItem } from '@/api/records/product'
import { useSingleRun } from '@/core/useSingleRun'
import { useSelectTickedServices, useSellingOptionsSelect } from '@/shop/cart/sellingOptions'
import { getAddButtonVariant, handleAddToCartResponse } from '@/shop/cart/useAddToCart'
import { useCartIncrementProductPlusIds } from '@/shop/cart/useCartChanges'

/** The add button of a recommended product: one piece more, never a configured set. */
export const useAddToCartOld = (product: Pick<ProductListItem, 'id' | 'name' | 'normalPrice'>) => {
  const { increment, ids } = useCartIncrementProductPlusIds()
  const selectTickedServices = useSelectTickedServices(useSellingOptionsSelect())
  const isAdded = ids.includes(product.id)

  const { run: onAddPress, isRunning } = useSingleRun(async () => {
    const result = handleAddToCartResponse(await increment(product.id), product.normalPrice)
    await selectTickedServices(product.id)
    return result
  })

  return { onAddPress, isAdded, variant: getAddButtonVariant(isRunning, isAdded) }
}
