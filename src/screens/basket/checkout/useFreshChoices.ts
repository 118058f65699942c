import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { log } from '@/core/log'
import { Popup } from '@/core/Popup'
import { isDefined } from '@/core/presence'
import { type ActionResult, SuccessEmptyResult } from '@/core/results'
import { getDeliveryId } from '@/shop/delivery/delivery'
import { useSelectedDelivery } from '@/state/delivery/deliveryHooks'
import { useStore } from '@/state/store/useStore'

const { getState } = useStore

/** A failed check leaves the choice as it is. */
export const validateDelivery = () =>
  getState()
    .validateSelectedDelivery()
    .catch((failure) => log.error('Could not check the chosen pickup point', failure))

const refreshDeliveries = async () => {
  const { deliveryTypes, pickupPoints, selectedDelivery } = getState()
  void pickupPoints.refresh()
  await Promise.all([deliveryTypes.refresh(), validateDelivery()])
  if (selectedDelivery && !getState().selectedDelivery) {
    Popup.show('Zvolená doprava už není dostupná. Vyberte prosím jinou.')
  }
}

const refreshPayTypes = async (deliveryId: string) => {
  const { refresh, selectedPayType } = getState().payTypes
  await refresh(deliveryId)
  if (selectedPayType && !getState().payTypes.selectedPayType) {
    Popup.show('Zvolená platba není u této dopravy dostupná. Vyberte prosím jinou.')
  }
}

/** Payments and their prices differ by delivery, and the list can still be that of the one chosen before. */
export const bringPayTypes = async (): Promise<ActionResult> => {
  const { payTypes, selectedDelivery } = getState()
  const deliveryId = getDeliveryId(selectedDelivery)
  return isDefined(deliveryId) && deliveryId !== payTypes.deliveryTypeId
    ? payTypes.refresh(deliveryId)
    : SuccessEmptyResult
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

export const offerPayTypes = () => offer(bringPayTypes())

/** The shop can change what it offers at any time. Only it takes a choice back, and then the customer is told. */
export const useFreshChoices = () => {
  const deliveryId = getDeliveryId(useSelectedDelivery())

  useFocusEffect(useCallback(() => void refreshDeliveries(), []))

  useEffect(() => {
    if (isDefined(deliveryId)) {
      void refreshPayTypes(deliveryId)
    }
  }, [deliveryId])
}
