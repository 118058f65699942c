import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { PartBoundary } from '@/components/page/boundaries'
import { gap } from '@/theme/tokens'
import { PinBonus } from '../card/OrdersContent'
import { OrderContactlessInfo } from '../contactless/OrderContactlessInfo'
import { OrderCTA } from './OrderCTA'
import { OrderDeliveryHistory } from './OrderDeliveryHistory'
import { OrderDeliveryTimeInfo } from './OrderDeliveryTimeInfo'
import { OrderDetailNote } from './OrderDetailNote'
import { OrderPaymentInfo } from './OrderPaymentInfo'
import { OrderPickUpInfo } from './OrderPickUpInfo'
import { OrderProducts } from './OrderProducts'
import { OrderTableDetail } from './OrderTableDetail'
import { OrderUserInfo } from './OrderUserInfo'

export type OrderDetailProps = { order: OrderRecord; onContactlessPress: () => void }

/**
 * The tracking as the shop sent it. A cancelled `order` has lost its own (`clearCancelledOrder`), but what has happened
 * to it stays true.
 */
type WithTracking = { tracking: OrderRecord['parcelTracking'] }

/** All of one order. A block that has nothing to say draws nothing. */
export const OrderDetail = ({ order, tracking, onContactlessPress }: OrderDetailProps & WithTracking) => (
  <>
    <OrderContactlessInfo order={order} />
    <OrderTableDetail order={order} />
    <OrderCTA order={order} onContactlessPress={onContactlessPress} />
    <OrderDetailNote customerCode={order.customerCode} note={order.note} />
    <Block>
      <OrderDeliveryTimeInfo order={order}>
        <PinBonus order={order} />
      </OrderDeliveryTimeInfo>
      <OrderDeliveryHistory tracking={tracking} />
    </Block>
    <Block>
      <OrderProducts order={order} />
    </Block>
    <Block>
      <OrderPickUpInfo order={order} />
    </Block>
    <Block>
      <OrderPaymentInfo order={order} />
    </Block>
    <Block>
      <OrderUserInfo order={order} />
    </Block>
  </>
)

const Block = ({ children }: PropsWithChildren) => (
  <PartBoundary name="a part of an order">
    <View style={styles.block}>{children}</View>
  </PartBoundary>
)

const styles = StyleSheet.create({ block: { marginTop: gap.gap24 } })
