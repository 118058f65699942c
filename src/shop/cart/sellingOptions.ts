import type { SellingOptionUpdate } from '@/api/records/sellingOption'
import { Popup } from '@/core/Popup'
import {
  useSellingOptionsSelectedDetailIds,
  useSellingOptionsSelectedProductDetailId,
  useSellingOptionsSelectZustand,
} from '@/state/order/sellingOptionHooks'
import { writeByStore } from './cartWriter'

export {
  useSellingOptionsIsLoading,
  useSellingOptionsSelectedDetailIds,
  useSellingOptionsSelectedProductDetailId,
  useSellingOptionsSelectZustand,
  useSellingOptionsToggleDetailOption,
} from '@/state/order/sellingOptionHooks'

/** Chooses a service of a basket line and says nothing of a failure. */
export const useSilentSellingOptionsSelect = () => {
  const select = useSellingOptionsSelectZustand()
  return (choice: SellingOptionUpdate) =>
    writeByStore(
      () => select(choice),
      ({ isRefused = false }) => isRefused,
    )
}

/** Chooses a service of a basket line and tells the customer of a failure. */
export const useSellingOptionsSelect = () => {
  const select = useSilentSellingOptionsSelect()

  return async (choice: SellingOptionUpdate) => {
    const result = await select(choice)
    if (!result.ok && result.error) {
      Popup.show(result.error)
    }
    return result
  }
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
