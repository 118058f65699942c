import { UNREADABLE_ANSWER } from '@/api/client'
import { getRecords } from '@/api/getRecords'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { DeliveryType, DeliveryTypesResponse } from '@/api/records/delivery'
import { isArray } from '@/core/lists'
import { log } from '@/core/log'
import type { ActionResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'
import { toActionResult } from '../store/toActionResult'
import { createRefresh } from '../store/trackNewest'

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
  // Nonsense does not say that the chosen delivery has gone.
  if (!isArray(answer.subDeliveryGroups)) {
    throw new Error(UNREADABLE_ANSWER)
  }
  const czechGroup = getRecords(answer.subDeliveryGroups).find(({ regionCode }) => regionCode === CZECH_REGION)
  if (!czechGroup) {
    void log.error(`Could not find czech republic delivery types in BE data: ${JSON.stringify(answer)}`)
    return []
  }
  return getRecords(czechGroup.subDeliveryTypes)
}

export const createDeliveryTypesStateSlice: SliceBuilder<DeliveryTypesSlice> = (set, get) => {
  const refresh = createRefresh((isValidating) =>
    set((state) => {
      state.deliveryTypes.isValidating = isValidating
    }),
  )

  const store = (offered: DeliveryType[]) =>
    set((state) => {
      state.deliveryTypes.data = offered
      if (state.selectedDelivery?.kind === 'delivery') {
        const selectedId = state.selectedDelivery.data.id
        const fresh = offered.find(({ id }) => id === selectedId)
        state.selectedDelivery = fresh ? { kind: 'delivery', data: fresh } : null
      }
    })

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
