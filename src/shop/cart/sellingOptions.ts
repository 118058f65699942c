import { makeRequest } from '@/api/client'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { SellingOptionUpdate } from '@/api/records/sellingOption'
import { Popup } from '@/core/Popup'
import { toActionResult } from '@/state/store/toActionResult'
import { useStore } from '@/state/store/useStore'
import { cartWriter } from './cartWriter'

export const useSellingOptionsSelectedDetailIds = () =>
  useStore((state) => state.sellingOptions.selectedDetailOptionIds)
export const useSellingOptionsSelectedProductDetailId = () =>
  useStore((state) => state.sellingOptions.selectedProductDetailId)
export const useSellingOptionsToggleDetailOption = () => useStore((state) => state.sellingOptions.toggleDetailOption)

const select = (choice: SellingOptionUpdate) =>
  toActionResult(
    cartWriter.write(() => makeRequest({ ...REQUEST_API.UPDATE_SELLING_OPTIONS(), data: choice })),
    () => 'Danou službu se nepodařilo změnit',
  )

const selectOrTell = async (choice: SellingOptionUpdate) => {
  const result = await select(choice)
  if (!result.ok && result.error) {
    Popup.show(result.error)
  }
  return result
}

/** Chooses a service of a basket line and says nothing of a failure. */
export const useSellingOptionsSelectZustand = () => select

/** Chooses a service of a basket line and tells the customer of a failure. */
export const useSellingOptionsSelect = () => selectOrTell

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
