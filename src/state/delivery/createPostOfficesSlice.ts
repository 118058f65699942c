import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { PostOffice } from '@/api/records/delivery'
import { log } from '@/core/log'
import type { ActionResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'
import { toActionResult } from '../store/toActionResult'
import { createRefresh } from '../store/trackNewest'
import { readList } from './readList'
import { SHIPPING } from './shipping'

/** A post office with the price and time of the delivery to post offices. */
export type SelectedPostOffice = PostOffice & {
  price: number
  deliveryId: string
  time?: string
}

export type PostOfficesSlice = {
  postOffices: {
    /** What the last answered search found. */
    data?: PostOffice[]
    isValidating: boolean
    select: (id: string) => void
    /** A search that a newer one has overtaken ends as the newer one does. */
    refresh: (search: string) => Promise<ActionResult>
  }
}

export const createPostOfficesSlice: SliceBuilder<PostOfficesSlice> = (set, get) => {
  const refresh = createRefresh((isValidating) =>
    set((state) => {
      state.postOffices.isValidating = isValidating
    }),
  )

  return {
    postOffices: {
      data: undefined,
      isValidating: false,
      select: (id) => {
        const office = get().postOffices.data?.find((postOffice) => postOffice.id === id)
        if (!office) {
          void log.error(`Cannot select post office with id ${id} since there is no post office data`)
          return
        }
        const delivery = get().deliveryTypes.data?.find((deliveryType) => String(deliveryType.id) === SHIPPING.POST.id)
        set((state) => {
          state.selectedDelivery = {
            kind: 'postOffice',
            data: { ...office, price: delivery?.price ?? 0, deliveryId: SHIPPING.POST.id, time: delivery?.time },
          }
        })
      },
      refresh: (search) =>
        toActionResult(
          refresh(
            () => get().makeRequest({ ...REQUEST_API.POST_OFFICES(), data: { search } }),
            ({ items }) =>
              set((state) => {
                state.postOffices.data = readList(items)
              }),
          ),
          (failure) => {
            void log.error('Could not refresh post office data due to error', failure)
            return getRequestErrorMessage(failure, 'Pošty se nepodařilo vyhledat.')
          },
        ),
    },
  }
}
