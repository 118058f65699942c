import { useEffect } from 'react'
import { CACHED_API } from '@/api/CACHED_API'
import { PageContainer } from '@/components/page/PageContainer'
import { preloadRead } from '@/data/reading/preloadRead'
import type { ScreenProps } from '@/navigation/routes'
import { ContactlessPickupModal } from '@/shop/order/contactless/ContactlessPickupModal'
import { useContactlessPickup } from '@/shop/order/contactless/useContactlessPickup'
import { useOrderDetailData } from '@/shop/order/orderData'
import { OrderDetail } from './OrderDetail'

type OrderDetailPageProps = ScreenProps<'OrderDetail'>

export const OrderDetailPage = ({ route, navigation }: OrderDetailPageProps) => {
  const { order, goBackPermitted } = route.params
  const read = useOrderDetailData(order.id)
  const pickup = useContactlessPickup(read.data)
  const pickupState = read.data?.contactlessPickup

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
        {read.data && <OrderDetail order={read.data} onContactlessPress={pickup.open} />}
      </PageContainer>
    </>
  )
}

OrderDetailPage.preload = (params?: OrderDetailPageProps['route']['params']) => {
  if (params?.order?.id) {
    preloadRead(CACHED_API.ORDER_DETAIL, params.order.id)
  }
}
