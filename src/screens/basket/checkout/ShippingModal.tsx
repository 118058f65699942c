import { useNavigation } from '@react-navigation/native'
import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { DeliveryType, PickupPoint } from '@/api/records/delivery'
import { IconMapPin } from '@/components/icons/icons'
import { SelectBoxItem, type SelectBoxItemEntry } from '@/components/inputs/SelectBoxItem'
import { Modal } from '@/components/notices/Modal'
import { logShippingInfo } from '@/core/analyticsEvents'
import { getDeliverySvg } from '@/shop/delivery/icons'
import { useDeliveryTypesData, useSelectDeliveryType, useSelectedDelivery } from '@/state/delivery/deliveryHooks'
import { usePickupPointsData } from '@/state/delivery/pickupPointHooks'
import { SHIPPING } from '@/state/delivery/shipping'
import { getCartPurchaseInfo } from '../cart/cartAnalytics'
import { useLocalCart } from '../cart/useLocalCart'
import { DeliveryItemTitle } from '../delivery/DeliveryItemTitle'
import { getSelectedId, PICKUP_POINTS_FAKE_ID } from '../delivery/delivery'

/** All pickup points are one row, with the price and time of the nearest. */
export const getDeliveryItems = (
  pickupPoints: PickupPoint[] | undefined,
  deliveryTypes: DeliveryType[] | undefined = [],
): SelectBoxItemEntry[] => [
  {
    id: PICKUP_POINTS_FAKE_ID,
    Icon: IconMapPin,
    children: (
      <DeliveryItemTitle
        style={styles.title}
        title="Osobní odběr"
        price={pickupPoints?.[0]?.price?.priceInclVat}
        availability={pickupPoints?.[0]?.availability}
      />
    ),
  },
  ...deliveryTypes.map(({ id, name, price, time }) => ({
    id: String(id),
    Icon: getDeliverySvg(String(id), name),
    children: <DeliveryItemTitle style={styles.title} title={name} price={price} availability={time} />,
  })),
]

type ShippingModalProps = {
  title: string
  isVisible: boolean
  deactivate: () => void
  onDeliverToPostOffice: () => void
}

export const ShippingModal = ({ title, isVisible, deactivate, onDeliverToPostOffice }: ShippingModalProps) => {
  const navigation = useNavigation()
  const deliveryTypes = useDeliveryTypesData()
  const pickupPoints = usePickupPointsData()
  const selectedDelivery = useSelectedDelivery()
  const selectDeliveryType = useSelectDeliveryType()
  const { data: cart } = useLocalCart().cartRead
  const isPostOfficeNext = useRef(false)

  const choose = (id: string) => {
    deactivate()
    if (id === PICKUP_POINTS_FAKE_ID) {
      navigation.navigate('RootPickupPointsList')
      return
    }
    if (id === SHIPPING.POST.id) {
      isPostOfficeNext.current = true
    } else {
      selectDeliveryType(Number(id))
    }
    if (cart) {
      void logShippingInfo({ ...getCartPurchaseInfo(cart), shipping_tier: id })
    }
  }

  // iOS opens no dialog while another one is still closing.
  const goOn = () => {
    if (isPostOfficeNext.current) {
      isPostOfficeNext.current = false
      onDeliverToPostOffice()
    }
  }

  if (!deliveryTypes) {
    return null
  }
  return (
    <Modal title={title} isVisible={isVisible} close={deactivate} onDismiss={goOn}>
      <SelectBoxItem
        items={getDeliveryItems(pickupPoints, deliveryTypes)}
        selectedId={getSelectedId(selectedDelivery)}
        onChange={choose}
      />
    </Modal>
  )
}

const styles = StyleSheet.create({ title: { flex: 1 } })
