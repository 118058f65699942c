import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { noteTold } from '@/api/lastTold'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { PayType } from '@/api/records/delivery'
import { log } from '@/core/log'
import type { ActionResult } from '@/core/results'
import type { SliceBuilder } from '../store/SliceBuilder'
import { toActionResult } from '../store/toActionResult'
import { createRefresh } from '../store/trackNewest'
import { readList } from './readList'

type PayTypeKey = Pick<PayType, 'id' | 'paymentCode'>

export type PayTypesSlice = {
  payTypes: {
    data?: PayType[]
    /** The delivery that `data` is offered for. After a change of delivery it is the former one until the shop answers. */
    deliveryTypeId?: string
    selectedPayType: PayType | null
    isValidating: boolean
    select: (payType: PayTypeKey) => void
    refresh: (deliveryTypeId: string) => Promise<ActionResult>
  }
}

const findPayType = (payTypes: PayType[] | undefined, { id, paymentCode }: PayTypeKey) =>
  payTypes?.find((payType) => payType.id === id && payType.paymentCode === paymentCode)

export const createPayTypesSlice: SliceBuilder<PayTypesSlice> = (set, get) => {
  const refresh = createRefresh((isValidating) =>
    set((state) => {
      state.payTypes.isValidating = isValidating
    }),
  )

  const store = (answer: PayType[], deliveryTypeId: string) => {
    const offered = readList(answer)
    noteTold('payments')
    set(({ payTypes }) => {
      const selected = payTypes.selectedPayType
      payTypes.data = offered
      payTypes.deliveryTypeId = deliveryTypeId
      if (selected) {
        payTypes.selectedPayType =
          findPayType(offered, selected) ??
          // One id can stand for several ways to pay, and one way can come with another code.
          offered.find(({ id, name }) => id === selected.id && name === selected.name) ??
          null
      }
    })
  }

  return {
    payTypes: {
      data: undefined,
      deliveryTypeId: undefined,
      selectedPayType: null,
      isValidating: false,
      select: (payType) => {
        const { data } = get().payTypes
        const found = findPayType(data, payType)
        if (!found) {
          void log.error(
            `Could not select pay type with id ${JSON.stringify(payType)} as it could not be found in pay types data: ${JSON.stringify(data)}`,
          )
          return
        }
        set((state) => {
          state.payTypes.selectedPayType = found
        })
      },
      refresh: (deliveryTypeId) =>
        toActionResult(
          refresh(
            () => get().makeRequest(REQUEST_API.PAY_TYPES(deliveryTypeId)),
            (answer) => store(answer, deliveryTypeId),
          ),
          (failure) => getRequestErrorMessage(failure, 'Nepodařilo se získat data způsobů platby'),
        ),
    },
  }
}
