import { makeRequest } from '@/api/client'
import { getRequestErrorMessage } from '@/api/getRequestErrorMessage'
import { REQUEST_API } from '@/api/REQUEST_API'
import { RequestFailure } from '@/api/RequestFailure'
import type { CartRecord } from '@/api/records/cart'
import type { SendOrderBody, SendOrderResponse } from '@/api/records/order'
import { log } from '@/core/log'
import { sleep } from '@/core/presence'
import { type DataResult, Error as FailedResult } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import type { CartWriter } from '@/shop/cart/createCartWriter'
import { getAppCartPrice } from '@/shop/cart/useAppCartPrice'
import { useStore } from '@/state/store/useStore'
import { bringPayTypes, validateDelivery } from './useFreshChoices'

/** Whatever the customer would notice: the goods, the payment and what they cost together. */
export const describeOrder = (basket: CartRecord) => {
  const { selectedDelivery, payTypes } = useStore.getState()
  return JSON.stringify([
    getAppCartPrice(basket, selectedDelivery, payTypes.selectedPayType),
    basket.summaryPriceIncludingDiscount?.priceInPoints,
    payTypes.selectedPayType?.paymentCode,
    basket.items?.flatMap(({ product, count }) => (count > 0 ? [[product.id, count]] : [])),
  ])
}

export const formatOrderResponse = (answer: Partial<SendOrderResponse> | undefined): SendOrderResponse | undefined => {
  const { externalPaymentUrl, order, nextSteps } = answer ?? {}
  const isUrlReadable = externalPaymentUrl === null || typeof externalPaymentUrl === 'string'
  return isUrlReadable && order && typeof order === 'object' ? { externalPaymentUrl, order, nextSteps } : undefined
}

/** A refused order does not exist. A server that broke down may have placed it before. */
const isRefusal = (failure: unknown) => failure instanceof RequestFailure && (failure.response?.status ?? 500) < 500

const send = async (body: SendOrderBody) => {
  const { isUnanswered: wasUnanswered, setIsUnanswered } = useStore.getState().orderNote
  setIsUnanswered(true)
  try {
    return await makeRequest({ ...REQUEST_API.SEND_ORDER(), data: body })
  } catch (failure) {
    if (isRefusal(failure) && !wasUnanswered) {
      setIsUnanswered(false)
    }
    throw failure
  }
}

/** The phone may wait for a dead connection for ever. */
const LONGEST_WAIT = 2 * TimeUtils.minute

const awaitedAnswers = new WeakMap<CartWriter, ReturnType<typeof send>>()

/**
 * A shop under load can place an order long after its customer was told that no answer had come. The next press then
 * waits for the same answer: with the basket still full, a second order would be placed as well.
 */
const sendOrJoin = (writer: CartWriter, body: SendOrderBody) => {
  // Without the mark, what is awaited was for another customer or another basket.
  const awaited = useStore.getState().orderNote.isUnanswered ? awaitedAnswers.get(writer) : undefined
  if (awaited) {
    return awaited
  }
  const answer = Promise.race([send(body), sleep(LONGEST_WAIT).then(() => undefined)]).finally(() => {
    if (awaitedAnswers.get(writer) === answer) {
      awaitedAnswers.delete(writer)
    }
  })
  awaitedAnswers.set(writer, answer)
  return answer
}

/** The shop makes an order of its whole basket, so that must be the one that the customer has seen. */
const placeOrder = (writer: CartWriter, body: SendOrderBody, shownOrder: string) =>
  new Promise<SendOrderResponse>((resolve, reject) => {
    const writing = writer.write(async (getRecord) => {
      const basket = await getRecord()
      if (!basket.items?.length || describeOrder(basket) !== shownOrder) {
        throw new Error('Obsah nebo cena objednávky se mezitím změnily. Zkontrolujte je prosím.')
      }
      const answer = formatOrderResponse(await sendOrJoin(writer, body))
      if (!answer) {
        throw new Error('Chyba při spojení')
      }
      // The customer does not wait until the emptied basket has been read.
      resolve(answer)
    })
    writing.catch(reject)
  })

const checkChoices = async () => {
  await validateDelivery()
  const result = await bringPayTypes()
  if (!result.ok) {
    throw new Error(result.error ?? '')
  }
}

/**
 * Sends the order once. When its answer is lost, the mark in the store stays, and an empty basket will tell that the
 * order exists.
 */
export const sendOrder = async (
  writer: CartWriter,
  createBody: () => DataResult<SendOrderBody>,
  shownOrder: string,
): Promise<DataResult<SendOrderResponse>> => {
  try {
    // In the basket's line, because each turn ends with reading the basket: another device may have changed it, or an
    // earlier order emptied it.
    await writer.write(checkChoices)
    const body = createBody()
    if (!body.data) {
      return body
    }
    const data = await placeOrder(writer, body.data, shownOrder)
    // Not for an answer that comes when the customer has been told of a failure: then the mark must tell the truth.
    useStore.getState().orderNote.forgetOrder()
    return { data, error: null }
  } catch (failure) {
    void log.error('Sending order failed due to error', failure)
    return { data: null, error: getRequestErrorMessage(failure, FailedResult.Invalid.error) }
  }
}
