import { useStore } from '../store/useStore'

/** The bare store action: it neither shows a failure nor reads the cart again. */
export const useSellingOptionsSelectZustand = () => useStore((state) => state.sellingOptions.select)
export const useSellingOptionsIsLoading = () => useStore((state) => state.sellingOptions.isLoading)
export const useSellingOptionsSelectedDetailIds = () =>
  useStore((state) => state.sellingOptions.selectedDetailOptionIds)
export const useSellingOptionsSelectedProductDetailId = () =>
  useStore((state) => state.sellingOptions.selectedProductDetailId)
export const useSellingOptionsToggleDetailOption = () => useStore((state) => state.sellingOptions.toggleDetailOption)
