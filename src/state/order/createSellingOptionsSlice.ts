import type { SliceBuilder } from '../store/SliceBuilder'

export type SellingOptionsSlice = {
  sellingOptions: {
    /** Services ticked on one product's detail before it is put into the basket. */
    selectedDetailOptionIds: string[]
    /** The product whose services are ticked, and its variants that were opened from there: the ticks go along. */
    selectedProductDetailIds: string[]
    toggleDetailOption: (optionId: string, productDetailId: string) => void
    shareDetailOptions: (productDetailId: string, variantId: string) => void
    forgetDetailOptions: () => void
  }
}

export const createSellingOptionsSlice: SliceBuilder<SellingOptionsSlice> = (set) => ({
  sellingOptions: {
    selectedDetailOptionIds: [],
    selectedProductDetailIds: [],
    toggleDetailOption: (optionId, productDetailId) =>
      set(({ sellingOptions }) => {
        if (!sellingOptions.selectedProductDetailIds.includes(productDetailId)) {
          sellingOptions.selectedProductDetailIds = [productDetailId]
          sellingOptions.selectedDetailOptionIds = [optionId]
        } else if (sellingOptions.selectedDetailOptionIds.includes(optionId)) {
          sellingOptions.selectedDetailOptionIds = sellingOptions.selectedDetailOptionIds.filter(
            (id) => id !== optionId,
          )
        } else {
          sellingOptions.selectedDetailOptionIds.push(optionId)
        }
      }),
    shareDetailOptions: (productDetailId, variantId) =>
      set(({ sellingOptions: { selectedProductDetailIds } }) => {
        if (selectedProductDetailIds.includes(productDetailId) && !selectedProductDetailIds.includes(variantId)) {
          selectedProductDetailIds.push(variantId)
        }
      }),
    forgetDetailOptions: () =>
      set(({ sellingOptions }) => {
        sellingOptions.selectedDetailOptionIds = []
      }),
  },
})
