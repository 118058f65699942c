import { useFocusEffect, useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { isToldWithin } from '@/api/lastTold'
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

/** Clears the chosen pickup point if it is no longer open. If that cannot be checked, it stays chosen. */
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

/**
 * Whether the shop has confirmed the fees of the chosen delivery and payment within the last 10 minutes. Both choices
 * are stored, so they can be days old.
 */
export const areChoicesRecent = () => {
  const { selectedDelivery, payTypes } = getState()
  const deliveryId = getDeliveryId(selectedDelivery)
  const offer =
    selectedDelivery?.kind === 'pickupPoint' ? (`pickup point ${selectedDelivery.data.id}` as const) : 'deliveries'
  // After a change of delivery, the payment keeps its former fee until the shop answers. A pickup point without a
  // delivery id has no payments of its own to read.
  const arePaymentsRecent =
    !isDefined(deliveryId) || (payTypes.deliveryTypeId === deliveryId && isToldWithin('payments', LIFETIME))
  return arePaymentsRecent && isToldWithin(offer, LIFETIME)
}

/** Lost choices that the customer has been told about: two refreshes that overlap both find the loss. */
const toldLosses = new WeakSet<object>()

/**
 * Reads the offered deliveries and payments with their present prices. A choice that is no longer offered is cleared,
 * and the customer is told at once. If a list cannot be read, the choice stays.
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

  // Signing out resets the choices. That is no loss to tell anybody about.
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

/** Waits for a list that has to be read before its dialog can open, and shows why it could not be read. */
const waitForChoices = async (reading: Promise<ActionResult>) => {
  const result = await reading
  if (!result.ok && result.error) {
    Popup.show(result.error)
  }
  return result.ok
}

export const offerDeliveries = () => {
  const { data, refresh } = getState().deliveryTypes
  return data ? true : waitForChoices(refresh())
}

export const offerPayTypes = () => {
  const { payTypes, selectedDelivery } = getState()
  // After a change of delivery, the list still belongs to the former one until the shop answers.
  return payTypes.deliveryTypeId === getDeliveryId(selectedDelivery) ? true : waitForChoices(refreshPayTypes())
}

/** Reads now, and again whenever the customer comes back: offers change, and yesterday's "zítra" means today. */
const keepFresh = (refresh: () => Promise<unknown>) => {
  void refresh()
  return onFreshLook(undefined, () => void refresh())
}

export const useFreshChoices = () => {
  const isFocused = useIsFocused()
  const deliveryId = getDeliveryId(useSelectedDelivery())

  // Among the deliveries, all pickup points are one row with the price and time of the nearest.
  useFocusEffect(useCallback(() => keepFresh(() => getState().pickupPoints.refresh()), []))

  // biome-ignore lint/correctness/useExhaustiveDependencies: another delivery has other payments
  useEffect(() => (isFocused ? keepFresh(refreshChoices) : undefined), [isFocused, deliveryId])
}
