import { REQUEST_API } from '@/api/REQUEST_API'
import type { SellingOptionUpdate } from '@/api/records/sellingOption'
import type { ActionResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'
import { toActionResult } from '../store/toActionResult'

export type SellingOptionsSlice = {
  sellingOptions: {
    isLoading: boolean
    /** Services ticked on one product's detail before it is put into the basket. */
    selectedDetailOptionIds: string[]
    selectedProductDetailId?: string
    select: (choice: SellingOptionUpdate) => Promise<ActionResult>
    toggleDetailOption: (optionId: string, productDetailId: string) => void
  }
}

export const createSellingOptionsSlice: SliceBuilder<SellingOptionsSlice> = (set, get) => {
  const setIsLoading = (isLoading: boolean) =>
    set((state) => {
      state.sellingOptions.isLoading = isLoading
    })

  return {
    sellingOptions: {
      isLoading: false,
      selectedDetailOptionIds: [],
      selectedProductDetailId: undefined,
      select: async (choice) => {
        setIsLoading(true)
        const result = await toActionResult(
          get().makeRequest({ ...REQUEST_API.UPDATE_SELLING_OPTIONS(), data: choice }),
          () => 'Danou službu se nepodařilo změnit',
        )
        setIsLoading(false)
        return result
      },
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
    },
  }
}
