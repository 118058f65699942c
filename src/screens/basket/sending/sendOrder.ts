import { makeRequest } from '@/api/client'
import { REQUEST_API } from '@/api/REQUEST_API'
import { getFailureKind, isUnclear, RequestFailure } from '@/api/RequestFailure'
import type { SendOrderResponse } from '@/api/records/order'
import { getShopTime } from '@/core/shopTime'
import { MISSING_GATEWAY } from '@/shop/order/handleCreditCardPay'
import { PAY } from '@/state/delivery/shipping'
import { getOrderSession, ORDER_LIMIT, type SentOrder } from '@/state/order/createSentOrderSlice'
import { saveStore } from '@/state/store/persistStore'
import { useStore } from '@/state/store/useStore'
import type { ShownOrder } from './describeOrder'
import type { AnsweredOrder } from './earlierOrder'

export const getRefusalCode = (failure: unknown) =>
  failure instanceof RequestFailure ? failure.response?.data.code : undefined

/** With these codes, the shop says that it does not know itself whether the order exists. */
const UNCLEAR_CODES: unknown[] = [1021, 1022, 1027, 1030]

const canExist = (failure: unknown) =>
  isUnclear(getFailureKind(failure)) || UNCLEAR_CODES.includes(getRefusalCode(failure))

export const formatOrderResponse = (answer: Partial<SendOrderResponse> | undefined): SendOrderResponse | undefined => {
  const { externalPaymentUrl, order, nextSteps } = answer ?? {}
  const isUrlReadable = externalPaymentUrl === null || typeof externalPaymentUrl === 'string'
  return isUrlReadable && order && typeof order === 'object' ? { externalPaymentUrl, order, nextSteps } : undefined
}

export const isCardPayment = ({ payTypeId }: Pick<SentOrder, 'payTypeId'>) =>
  payTypeId === PAY.creditCard.id || payTypeId === PAY.payU.id

const checkAnswer = (order: SentOrder, received?: SendOrderResponse) => {
  const answer = formatOrderResponse(received)
  if (!answer) {
    throw new Error('Chyba při spojení')
  }
  if (isCardPayment(order) && !answer.externalPaymentUrl && !answer.order.orderNumber) {
    // Without a payment page or an order number, the order could never be paid.
    throw new Error(MISSING_GATEWAY)
  }
  return answer
}

/** Sends the order once. Its record stays unless the shop says clearly that there is no such order. */
export const sendOrder = async ({ owner, body, content, total }: ShownOrder): Promise<AnsweredOrder> => {
  const state = useStore.getState()
  const { record: earlier, lastId, setRecord } = state.sentOrder
  const order: SentOrder = {
    ...owner,
    session: getOrderSession(state),
    sentAt: getShopTime(),
    content,
    total,
    payTypeId: body.payTypeId,
    formerId: lastId,
  }
  setRecord(order)
  // The application may be closed before the answer comes. It must still know of the order then.
  void saveStore()
  try {
    const received = await makeRequest({ ...REQUEST_API.SEND_ORDER(), data: body, timeout: ORDER_LIMIT })
    return { ...order, answer: checkAnswer(order, received) }
  } catch (failure) {
    // The refusal may also have ended the session. Do not overwrite the order that somebody else has sent since.
    const isLast = useStore.getState().sentOrder.record?.sentAt === order.sentAt
    if (isLast && !canExist(failure)) {
      setRecord(earlier)
    }
    throw failure
  }
}
