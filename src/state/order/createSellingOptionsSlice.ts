import type { SliceBuilder } from '../store/SliceBuilder'

export type SellingOptionsSlice = {
  sellingOptions: {
    /** Services ticked on one product's detail before it is put into the basket. */
    selectedDetailOptionIds: string[]
    selectedProductDetailId?: string
    toggleDetailOption: (optionId: string, productDetailId: string) => void
    forgetDetailOptions: () => void
  }
}

export const createSellingOptionsSlice: SliceBuilder<SellingOptionsSlice> = (set) => ({
  sellingOptions: {
    selectedDetailOptionIds: [],
    selectedProductDetailId: undefined,
    toggleDetailOption: (optionId, productDetailId) =>
      set(({ sellingOptions }) => {
        if (sellingOptions.selectedProductDetailId !== productDetailId) {
          sellingOptions.selectedProductDetailId = productDetailId
          sellingOptions.selectedDetailOptionIds = [optionId]
        } else if (sellingOptions.selectedDetailOptionIds.includes(optionId)) {
          sellingOptions.selectedDetailOptionIds = sellingOptions.selectedDetailOptionIds.filter(
            (id) => id !== optionId,
          )
        } else {
          sellingOptions.selectedDetailOptionIds.push(optionId)
        }
      }),
    forgetDetailOptions: () =>
      set(({ sellingOptions }) => {
        sellingOptions.selectedDetailOptionIds = []
      }),
  },
})
