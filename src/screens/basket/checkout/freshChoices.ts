import { useFocusEffect, useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { isToldWithin } from '@/api/knowledge'
import { log } from '@/core/log'
import { Popup } from '@/core/Popup'
import { isDefined } from '@/core/presence'
import { type ActionResult, SuccessEmptyResult } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import { onFreshLook } from '@/data/reading/screenPresence'
import { useSelectedDelivery } from '@/state/delivery/deliveryHooks'
import { getOrderOwner, isOrderOwner } from '@/state/order/createSentOrderSlice'
import { useStore } from '@/state/store/useStore'
import { getDeliveryId } from '../delivery/delivery'

const { getState } = useStore

/** A failed check leaves the choice as it is. */
const validateDelivery = () =>
  getState()
    .validateSelectedDelivery()
    .catch((failure) => log.error('Could not check the chosen pickup point', failure))

/** Payments and their prices differ by delivery. */
const refreshPayTypes = async (): Promise<ActionResult> => {
  const { payTypes, selectedDelivery } = getState()
  const deliveryId = getDeliveryId(selectedDelivery)
  return isDefined(deliveryId) ? payTypes.refresh(deliveryId) : SuccessEmptyResult
}

const readChoices = () => {
  const { selectedDelivery, payTypes } = getState()
  return { delivery: selectedDelivery, payment: payTypes.selectedPayType }
}

const LIFETIME = 10 * TimeUtils.minute

/** Whether the shop itself has told their prices at this visit. Choices outlast their order and the application. */
export const areChoicesRecent = () => {
  const { selectedDelivery, payTypes } = getState()
  const deliveryId = getDeliveryId(selectedDelivery)
  const offer =
    selectedDelivery?.kind === 'pickupPoint' ? (`pickup point ${selectedDelivery.data.id}` as const) : 'deliveries'
  // Until the shop answers, the payment costs what it did with the former delivery. A pickup point without a delivery id
  // has no payments of its own to read.
  const arePaymentsRecent =
    !isDefined(deliveryId) || (payTypes.deliveryTypeId === deliveryId && isToldWithin('payments', LIFETIME))
  return arePaymentsRecent && isToldWithin(offer, LIFETIME)
}

/** Two refreshes that overlap find the same loss. */
const toldLosses = new WeakSet<object>()

/**
 * Reads anew what the shop offers now and for how much. What it no longer offers is taken back, and the customer is told at
 * once. A list that cannot be read leaves the choice as it is.
 */
export const refreshChoices = async () => {
  const owner = getOrderOwner(getState())
  const before = readChoices()
  const { deliveryTypes, pickupPoints } = getState()
  const [, ...results] = await Promise.all([
    validateDelivery(),
    deliveryTypes.refresh(),
    pickupPoints.refreshSelected(),
    refreshPayTypes(),
  ])
  const now = readChoices()
  const isDeliveryLost = !now.delivery && !!before.delivery
  const loss = isDeliveryLost ? before.delivery : now.payment ? null : before.payment

  // A customer who signs out takes his choices with him.
  if (loss && !toldLosses.has(loss) && isOrderOwner(getState(), owner)) {
    toldLosses.add(loss)
    Popup.show(
      isDeliveryLost
        ? 'Zvolená doprava už není dostupná. Vyberte prosím jinou.'
        : 'Zvolená platba není u této dopravy dostupná. Vyberte prosím jinou.',
    )
  }
  return { isAnyLost: !!loss, areAllRead: results.every(({ ok }) => ok) }
}

/** True when there is something to choose from. A list that could not be read before is read now. */
const offer = async (bringing: Promise<ActionResult>) => {
  const result = await bringing
  if (!result.ok && result.error) {
    Popup.show(result.error)
  }
  return result.ok
}

export const offerDeliveries = () => {
  const { data, refresh } = getState().deliveryTypes
  return data ? true : offer(refresh())
}

export const offerPayTypes = () => {
  const { payTypes, selectedDelivery } = getState()
  // After a change of delivery, the list is that of the former one until the shop answers.
  return payTypes.deliveryTypeId === getDeliveryId(selectedDelivery) ? true : offer(refreshPayTypes())
}

/** What is offered can change at any time, and "zítra" is another day when the phone is taken up again. */
const keepFresh = (refresh: () => Promise<unknown>) => {
  void refresh()
  return onFreshLook(undefined, () => void refresh())
}

export const useFreshChoices = () => {
  const isFocused = useIsFocused()
  const deliveryId = getDeliveryId(useSelectedDelivery())

  // The nearest one stands for all pickup points among the deliveries.
  useFocusEffect(useCallback(() => keepFresh(() => getState().pickupPoints.refresh()), []))

  // biome-ignore lint/correctness/useExhaustiveDependencies: another delivery has other payments
  useEffect(() => (isFocused ? keepFresh(refreshChoices) : undefined), [isFocused, deliveryId])
}
