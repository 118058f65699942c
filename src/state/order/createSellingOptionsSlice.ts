import { REQUEST_API } from '@/api/REQUEST_API'
import { getFailureKind } from '@/api/RequestFailure'
import type { SellingOptionUpdate } from '@/api/records/sellingOption'
import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'

export type SellingOptionsSlice = {
  sellingOptions: {
    isLoading: boolean
    /** Services ticked on one product's detail before it is put into the basket. */
    selectedDetailOptionIds: string[]
    selectedProductDetailId?: string
    /** After a refusal the basket is as it was. */
    select: (choice: SellingOptionUpdate) => Promise<ActionResult & { isRefused?: boolean }>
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
        try {
          await get().makeRequest({ ...REQUEST_API.UPDATE_SELLING_OPTIONS(), data: choice })
          return SuccessEmptyResult
        } catch (failure) {
          const isRefused = getFailureKind(failure) === 'refused' || undefined
          return { ...FailEmptyResult, error: 'Danou službu se nepodařilo změnit', isRefused }
        } finally {
          setIsLoading(false)
        }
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
