import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { border, colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { OrdersContent } from './OrdersContent'
import { OrdersHeader, useNavigateToOrderDetail } from './OrdersHeader'

export const OrdersFooter = ({ order }: { order: OrderRecord }) => (
  <Pressable role="link" onPress={useNavigateToOrderDetail(order)} style={styles.footer}>
    <Typography link center>
      Zobrazit detail
    </Typography>
  </Pressable>
)

/** The frame of an order's card, green for an order that takes part in contactless pickup. */
export const OrderBox = ({ isContactless, children }: PropsWithChildren<{ isContactless?: boolean }>) => {
  const table = useColors()
  return (
    <View style={[styles.box, { borderColor: isContactless ? colors.green : table['border-tertiary'] }]}>
      {children}
    </View>
  )
}

export const DefaultOrderBasics = ({ order }: { order: OrderRecord }) => (
  <OrderBox>
    <OrdersHeader order={order} />
    <OrdersContent order={order} />
    <OrdersFooter order={order} />
  </OrderBox>
)

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: border.radiusLarge, overflow: 'hidden' },
  footer: { padding: gap.gap12 },
})
