import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { POPUP, Popup } from '@/core/Popup'
import { TimeUtils } from '@/core/TimeUtils'
import { useLocalSettings } from '@/data/LocalSettingsProvider'
import { contactlessStyles } from '@/shop/order/contactless/contactlessStyles'
import { getPriceAdvanced } from '@/shop/product/price'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getOrderSvg, getStatusTitle, getTitleColor } from './orderStatus'

export const useNavigateToOrderDetail = ({ orderId, orderNumber }: OrderRecord) => {
  const { navigate } = useNavigation()
  return () =>
    orderId
      ? navigate('OrderDetail', { order: { id: orderId, number: orderNumber } })
      : Popup.show(POPUP.missingOrderNumber)
}

type StatusLineProps = { order: OrderRecord; withIcons?: boolean; titleAlternative?: string }

export const StatusLine = ({ order, withIcons = false, titleAlternative }: StatusLineProps) => {
  const { isContactlessActive } = useLocalSettings()
  const color = useColors()[getTitleColor(order)]
  const { parcelTracking, transportName, orderType, contactlessPickup } = order
  const contactlessState = isContactlessActive ? contactlessPickup : null
  const Icon = withIcons && getOrderSvg(parcelTracking?.icon, transportName, orderType, contactlessState)

  return (
    <View style={styles.status}>
      {Icon && (
        <View style={styles.sign}>
          <Icon size={20} color={color} />
        </View>
      )}
      <Typography bold color={color} style={styles.statusText} testID="testIDOrderStatusLineLabel">
        {titleAlternative ?? getStatusTitle(order)}
      </Typography>
    </View>
  )
}

type OrdersHeaderProps = {
  order: OrderRecord
  /** Takes the place of the two usual lines. */
  children?: ReactNode
  /** Takes the place of the date. */
  pickupPlace?: string
  titleStatusAlternative?: string
}

/** The head of an order's card. It opens the order. */
export const OrdersHeader = ({ order, children, pickupPlace, titleStatusAlternative }: OrdersHeaderProps) => {
  const { isContactlessActive } = useLocalSettings()
  const backgroundColor = useColors()['order-contactless-list-header']
  const { orderNumber, price, currencySymbol, canceled, orderDate, contactlessPickup } = order
  const isReady = isContactlessActive && contactlessPickup === 'READY'

  return (
    <Pressable
      role="link"
      onPress={useNavigateToOrderDetail(order)}
      style={[styles.header, isReady ? contactlessStyles.ready : { backgroundColor }]}
    >
      {children ?? (
        <>
          <View style={styles.line}>
            <Typography bold testID="testIDOrdersPageOrderNumber">
              {orderNumber}
            </Typography>
            <StatusLine order={order} withIcons titleAlternative={titleStatusAlternative} />
          </View>
          <View style={styles.line}>
            <Typography testID="testIDOrdersPageOrderPrice">
              {getPriceAdvanced({
                price,
                symbol: currencySymbol,
                withRoundedResponse: false,
                zeroResult: 'EMPTY',
                forcedEmptyZeroResult: canceled,
              })}
            </Typography>
            <Typography right style={styles.statusText} testID="testIDOrdersPageOrderDate">
              {pickupPlace ?? TimeUtils.getLocalDate(orderDate)}
            </Typography>
          </View>
        </>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  header: { gap: gap.gap8, padding: gap.gap12 },
  // A long status stands below the number on a narrow phone.
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: gap.gap12 },
  status: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8, flexShrink: 1 },
  sign: { flexShrink: 0 },
  statusText: { flexShrink: 1 },
})
