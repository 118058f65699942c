import type { SellingOptionUpdate } from '@/api/records/sellingOption'
import { Popup } from '@/core/Popup'
import { useSellingOptionsSelectZustand } from '@/state/order/sellingOptionHooks'
import { useCart } from './useCart'

export {
  useSellingOptionsIsLoading,
  useSellingOptionsSelectedDetailIds,
  useSellingOptionsSelectedProductDetailId,
  useSellingOptionsSelectZustand,
  useSellingOptionsToggleDetailOption,
} from '@/state/order/sellingOptionHooks'

/** Chooses a service of a basket line, reads the basket again and tells the customer of a failure. */
export const useSellingOptionsSelect = () => {
  const select = useSellingOptionsSelectZustand()
  const { mutate } = useCart()

  return async (choice: SellingOptionUpdate) => {
    const result = await select(choice)
    if (result.ok) {
      await mutate()
    } else if (result.error) {
      Popup.show(result.error)
    }
    return result
  }
}
