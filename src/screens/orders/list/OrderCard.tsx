import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { useLocalSettings } from '@/data/LocalSettingsProvider'
import { clearCancelledOrder } from '@/shop/order/orderData'
import { gap } from '@/theme/tokens'
import { DefaultOrderBasics } from '../card/DefaultOrderBasics'
import { ContactlessOrderBasics, isContactless } from '../contactless/contactlessCards'

type OrderCardProps = { order: OrderRecord }

const RenderItemComponent = ({ order: record }: OrderCardProps) => {
  const { isContactlessActive } = useLocalSettings()
  const order = clearCancelledOrder(record)
  const state = order.contactlessPickup

  return (
    <View style={styles.card}>
      {isContactlessActive && isContactless(state) ? (
        <ContactlessOrderBasics order={order} state={state} />
      ) : (
        <DefaultOrderBasics order={order} />
      )}
    </View>
  )
}

/** Compares the contents: the list is read every 15 s, and each answer holds new objects for the same orders. */
export const OrderCard = memo(
  RenderItemComponent,
  (last, next) => last.order === next.order || JSON.stringify(last.order) === JSON.stringify(next.order),
)

const styles = StyleSheet.create({ card: { marginTop: gap.gap16 } })
