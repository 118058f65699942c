import { useEffect } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { PageContainer } from '@/components/page/PageContainer'
import { preloadRead } from '@/data/reading/preloadRead'
import type { ScreenProps } from '@/navigation/routes'
import { ContactlessPickupModal } from '@/shop/order/contactless/ContactlessPickupModal'
import { useContactlessPickup } from '@/shop/order/contactless/useContactlessPickup'
import { clearCancelledOrder, useOrderDetailData } from '@/shop/order/orderData'
import { OrderDetail } from './OrderDetail'

type OrderDetailPageProps = ScreenProps<'OrderDetail'>

export const OrderDetailPage = ({ route, navigation }: OrderDetailPageProps) => {
  const { goBackPermitted } = route.params
  const read = useOrderDetailData(route.params.order.id)
  const order = read.data && clearCancelledOrder(read.data)
  const pickup = useContactlessPickup(order)
  const pickupState = order?.contactlessPickup

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (event.data.action.type === 'GO_BACK' && !goBackPermitted) {
          event.preventDefault()
          navigation.navigate('Orders')
        }
      }),
    [navigation, goBackPermitted],
  )

  return (
    <>
      {pickupState && pickupState !== 'DONE' && <ContactlessPickupModal {...pickup.dialog} state={pickupState} />}
      <PageContainer swr={read} isForCustomers fullscreen scrollable padding>
        {order && <OrderDetail order={order} tracking={read.data?.parcelTracking} onContactlessPress={pickup.open} />}
      </PageContainer>
    </>
  )
}

OrderDetailPage.preload = (params?: OrderDetailPageProps['route']['params']) => {
  if (params?.order?.id) {
    preloadRead(CACHED_API.ORDER_DETAIL, params.order.id)
  }
}
