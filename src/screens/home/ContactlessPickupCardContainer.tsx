import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { getPickupPlace } from '@/shop/order/contactless/getPickupPlace'
import { useContactlessPickup } from '@/shop/order/contactless/useContactlessPickup'
import { gap, sizes } from '@/theme/tokens'
import { ContactlessPickupCard } from './ContactlessPickupCard'
import { ContactlessPickupModal } from './lateParts'

/** An order that waits in a store, with the way to have it brought to the counter. */
export const ContactlessPickupCardContainer = ({ order }: { order: OrderRecord }) => {
  const { navigate } = useNavigation()
  const { open, dialog } = useContactlessPickup(order)
  const { contactlessPickup: state, orderId, pin } = order

  return state && state !== 'DONE' ? (
    <>
      <ContactlessPickupModal {...dialog} state={state} />
      <ContactlessPickupCard
        state={state}
        pickupPlace={getPickupPlace(order)}
        pin={pin}
        onPickupPress={open}
        onDetailPress={() => navigate('OrderDetail', { goBackPermitted: true, order: { id: orderId } })}
        style={styles.card}
      />
    </>
  ) : null
}

const styles = StyleSheet.create({
  card: { marginTop: gap.gap8, marginBottom: gap.gap16, marginHorizontal: sizes.screenHorizontalPadding },
})
