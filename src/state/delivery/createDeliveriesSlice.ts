import { REQUEST_API } from '@/api/REQUEST_API'
import { RequestFailure } from '@/api/RequestFailure'
import type { DeliveryType, PickupPoint } from '@/api/records/delivery'
import type { SliceBuilder } from '../store/SliceBuilder'
import { createDeliveryTypesStateSlice, type DeliveryTypesSlice } from './createDeliveryTypesStateSlice'
import { createPickupPointsCoordsSlice, type PickupPointsCoordsSlice } from './createPickupPointsCoordsSlice'
import { createPickupPointsSlice, type PickupPointsSlice } from './createPickupPointsSlice'
import { createPostOfficesSlice, type PostOfficesSlice, type SelectedPostOffice } from './createPostOfficesSlice'

export type SelectedDelivery =
  | { kind: 'delivery'; data: DeliveryType }
  | { kind: 'pickupPoint'; data: PickupPoint }
  | { kind: 'postOffice'; data: SelectedPostOffice }

export type DeliveriesSlice = DeliveryTypesSlice &
  PostOfficesSlice &
  PickupPointsSlice &
  PickupPointsCoordsSlice & {
    /** The delivery chosen for the next order. */
    selectedDelivery: SelectedDelivery | null
    /** Clears a chosen pickup point that the shop has closed for good. A failed request rejects. */
    validateSelectedDelivery: () => Promise<void>
  }

export const createDeliveriesSlice: SliceBuilder<DeliveriesSlice> = (set, get, store) => {
  const checkIsActive = async (shopId: string) => {
    try {
      const shop = await get().makeRequest(REQUEST_API.GET_SHOP(shopId))
      return shop?.isActive === true
    } catch (failure) {
      if (failure instanceof RequestFailure && failure.response?.status === 404) {
        return false
      }
      throw failure
    }
  }

  return {
    selectedDelivery: null,
    validateSelectedDelivery: async () => {
      const checked = get().selectedDelivery
      if (checked?.kind !== 'pickupPoint' || (await checkIsActive(checked.data.id))) {
        return
      }
      set((state) => {
        // Another delivery may have been chosen while the shop answered.
        if (state.selectedDelivery?.kind === 'pickupPoint' && state.selectedDelivery.data.id === checked.data.id) {
          state.selectedDelivery = null
        }
      })
    },
    ...createDeliveryTypesStateSlice(set, get, store),
    ...createPostOfficesSlice(set, get, store),
    ...createPickupPointsSlice(set, get, store),
    ...createPickupPointsCoordsSlice(set, get, store),
  }
}
