import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import { type ActionResult, FailEmptyResult, SuccessEmptyResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'

export type CartSlice = {
  cart: {
    clearAllCart: () => Promise<ActionResult>
  }
}

export const createCartStateSlice: SliceBuilder<CartSlice> = (_set, get) => ({
  cart: {
    clearAllCart: async () => {
      try {
        await get().makeRequest(REQUEST_API.CLEAR_CART())
        return SuccessEmptyResult
      } catch (failure) {
        return { ...FailEmptyResult, error: getRequestErrorMessage(failure, 'Nepodařilo se vysypat nákupní košík') }
      }
    },
  },
})
