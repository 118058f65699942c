import { getRecords } from '@/api/getRecords'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { noteTold } from '@/api/lastTold'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { DeliveryType, DeliveryTypesResponse } from '@/api/records/delivery'
import { log } from '@/core/log'
import type { ActionResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'
import { toActionResult } from '../store/toActionResult'
import { createRefresh } from '../store/trackNewest'
import type { SelectedDelivery } from './createDeliveriesSlice'
import { readList } from './readList'
import { SHIPPING } from './shipping'

export type DeliveryTypesSlice = {
  deliveryTypes: {
    data?: DeliveryType[]
    isValidating: boolean
    select: (id: number) => void
    refresh: () => Promise<ActionResult>
  }
}

const CZECH_REGION = 'CR'

const transformBackendData = (answer: DeliveryTypesResponse) => {
  const czechGroup = readList(answer.subDeliveryGroups).find(({ regionCode }) => regionCode === CZECH_REGION)
  if (!czechGroup) {
    void log.error(`Could not find czech republic delivery types in BE data: ${JSON.stringify(answer)}`)
    return []
  }
  return getRecords(czechGroup.subDeliveryTypes)
}

/** The chosen delivery as it is offered now. Pickup points are offered elsewhere. */
const renew = (selected: SelectedDelivery | null, offered: DeliveryType[]): SelectedDelivery | null => {
  if (!selected || selected.kind === 'pickupPoint') {
    return selected
  }
  const selectedId = selected.kind === 'delivery' ? String(selected.data.id) : SHIPPING.POST.id
  const fresh = offered.find(({ id }) => String(id) === selectedId)
  if (!fresh) {
    return null
  }
  return selected.kind === 'delivery'
    ? { kind: 'delivery', data: fresh }
    : { kind: 'postOffice', data: { ...selected.data, price: fresh.price, time: fresh.time } }
}

export const createDeliveryTypesStateSlice: SliceBuilder<DeliveryTypesSlice> = (set, get) => {
  const refresh = createRefresh((isValidating) =>
    set((state) => {
      state.deliveryTypes.isValidating = isValidating
    }),
  )

  const store = (offered: DeliveryType[]) => {
    noteTold('deliveries')
    set((state) => {
      state.deliveryTypes.data = offered
      state.selectedDelivery = renew(state.selectedDelivery, offered)
    })
  }

  return {
    deliveryTypes: {
      data: undefined,
      isValidating: false,
      select: (id) => {
        const { data } = get().deliveryTypes
        const found = data?.find((deliveryType) => deliveryType.id === id)
        if (!found) {
          void log.error(
            `Could not select delivery type with id ${id} as it could not be found in delivery types data: ${JSON.stringify(data)}`,
          )
          return
        }
        set((state) => {
          state.selectedDelivery = { kind: 'delivery', data: found }
        })
      },
      refresh: () =>
        toActionResult(
          refresh(
            () => get().makeRequest(REQUEST_API.DELIVERY_TYPES()),
            (answer) => store(transformBackendData(answer)),
          ),
          (failure) => getRequestErrorMessage(failure, 'Nepodařilo se aktualizovat data o dostupných dopravách'),
        ),
    },
  }
}
