import { useIsFocused, useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'
import type { CartRecord } from '@/api/records/cart'
import { Empty, EmptyBasketIcon } from '@/components/notices/Empty'
import { Modal, useModal } from '@/components/notices/Modal'
import { PageContainer } from '@/components/page/PageContainer'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import { useAddressData, useAddressState } from '@/data/AddressProvider'
import { onlyProductsFilter } from '@/shop/cart/cartLines'
import { useSelectedDelivery } from '@/state/delivery/deliveryHooks'
import { gap, sizes } from '@/theme/tokens'
import { AddressModal } from '../address/AddressModal'
import { Countdown } from '../cart/Countdown'
import { useCartCountdownTime } from '../cart/useCartCountdownTime'
import { useLocalCart } from '../cart/useLocalCart'
import { useIsFinishingOrder } from '../sending/finishing'
import { finishOrder } from '../sending/order'
import { Address } from './Address'
import { BasketOrderNote } from './BasketOrderNote'
import { BasketPayMethod } from './BasketPayMethod'
import { BasketProducts } from './BasketProducts'
import { BasketShipping } from './BasketShipping'
import { BottomFinishOrder } from './BottomFinishOrder'
import { offerDeliveries, offerPayTypes, useFreshChoices } from './freshChoices'
import { PayMethods } from './PayMethods'
import { PostOffices } from './PostOffices'
import { ShippingModal } from './ShippingModal'

const BasketPayAndPlace = ({ cart }: { cart: CartRecord }) => {
  const navigation = useNavigation()
  const { openLink } = useInAppBrowser()
  const { refresh, isRefreshing } = useLocalCart()
  const { countdownTime, isTimedOut } = useCartCountdownTime(cart)
  const { activeOrderAddress } = useAddressState()
  const hasDelivery = useSelectedDelivery() !== null
  const payment = useModal()
  const shipping = useModal()
  const postOffice = useModal()
  const address = useModal()
  const openShipping = async () => (await offerDeliveries()) && shipping.open()
  const openPayment = async () => (await offerPayTypes()) && payment.open()
  const finish = () =>
    finishOrder({
      address: activeOrderAddress,
      openLink,
      openThanks: (params) => navigation.navigate('RootThankYou', params),
    })

  return (
    <>
      <Modal title="Typ platby" {...payment}>
        <PayMethods deactivate={payment.close} />
      </Modal>
      <ShippingModal
        title="Vyberte typ dopravy"
        isVisible={shipping.isVisible}
        deactivate={shipping.close}
        onDeliverToPostOffice={postOffice.open}
      />
      <Modal title="Doručení na poštu" fullscreen {...postOffice}>
        <PostOffices deactivate={postOffice.close} />
      </Modal>
      <Modal title="Doručovací a fakturační adresa" oneLineTitle={false} {...address}>
        <AddressModal deactivate={address.close} />
      </Modal>

      <ScrollView style={styles.sections} contentContainerStyle={styles.content}>
        {countdownTime ? (
          <Countdown
            initialTime={countdownTime}
            isTimedOut={isTimedOut}
            isRefreshing={isRefreshing}
            refreshCart={refresh}
          />
        ) : null}
        <BasketShipping activateShippingModal={openShipping} />
        <BasketPayMethod activatePayModal={openPayment} />
        <Address activateAddressModal={address.open} />
        <BasketProducts
          lines={cart.items?.filter((line) => onlyProductsFilter(line) && line.count > 0) ?? []}
          isTimedOut={isTimedOut}
        />
        <BasketOrderNote />
      </ScrollView>
      <BottomFinishOrder
        isTimedOut={isTimedOut}
        hasLocation={hasDelivery && activeOrderAddress !== null}
        hasTelephoneNumber={!!activeOrderAddress?.telephone}
        finishOrder={finish}
        priceInPoints={cart.summaryPriceIncludingDiscount?.priceInPoints}
        activateAddressModal={address.open}
      />
    </>
  )
}

export const BasketPayAndPlacePage = () => {
  const { cartRead } = useLocalCart()
  const isFinishing = useIsFinishingOrder()
  const { data: cart } = cartRead
  const isEmpty = cart?.items?.length === 0
  const isFocused = useIsFocused()
  useFreshChoices()
  // Reads the addresses anew. `AddressProvider` reads them only once, and the application can stay open for days.
  useAddressData()

  if (isEmpty && isFocused && !isFinishing) {
    return <Empty title="Začněte nakupovat" icon={EmptyBasketIcon} action="home" />
  }
  return (
    // The shop empties the basket as soon as it has the order. Until the customer has paid, the page must not say
    // "empty".
    <PageContainer swr={cartRead} isLoading={isEmpty} fullscreen scrollable={false} animate={false}>
      {cart && <BasketPayAndPlace cart={cart} />}
    </PageContainer>
  )
}

const styles = StyleSheet.create({
  sections: { flex: 1 },
  content: { paddingHorizontal: sizes.screenHorizontalPadding, paddingVertical: gap.gap12 },
})
