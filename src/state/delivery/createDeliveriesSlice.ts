import { REQUEST_API } from '@/api/REQUEST_API'
import { getFailureKind } from '@/api/RequestFailure'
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
    /** Clears a chosen pickup point unless the shop says that it is active. A failed check rejects and clears nothing. */
    validateSelectedDelivery: () => Promise<void>
  }

/** The shop no longer knows the point. */
const EXPECTED_STATUSES = [404]

export const createDeliveriesSlice: SliceBuilder<DeliveriesSlice> = (set, get, store) => ({
  selectedDelivery: null,
  validateSelectedDelivery: async () => {
    const checked = get().selectedDelivery
    if (checked?.kind !== 'pickupPoint') {
      return
    }
    const shop = await get()
      .makeRequest(REQUEST_API.GET_SHOP(checked.data.id), EXPECTED_STATUSES)
      .catch((failure) => {
        if (getFailureKind(failure) !== 'missing') {
          throw failure
        }
        return undefined
      })
    // Another delivery may have been chosen while the shop answered.
    const { selectedDelivery: chosen } = get()
    if (shop?.isActive !== true && chosen?.kind === 'pickupPoint' && chosen.data.id === checked.data.id) {
      set((state) => {
        state.selectedDelivery = null
      })
    }
  },
  ...createDeliveryTypesStateSlice(set, get, store),
  ...createPostOfficesSlice(set, get, store),
  ...createPickupPointsSlice(set, get, store),
  ...createPickupPointsCoordsSlice(set, get, store),
})
