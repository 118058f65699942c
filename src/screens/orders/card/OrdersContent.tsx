import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { OrderRecord, OrderRowRecord } from '@/api/records/order'
import { Button, type ButtonVariant } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { RecordBoundary } from '@/components/page/boundaries'
import { Typography } from '@/components/texts/Typography'
import { useLocalSettings } from '@/data/LocalSettingsProvider'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { onlyVisibleProducts } from '../onlyVisibleProducts'

/**
 * The PIN for the counter. During contactless pickup it is left out here: it stands at the top once the order is ready.
 */
export const PinBonus = ({ order }: { order: OrderRecord }) => {
  const borderColor = useColors()['border-tertiary']
  const { isContactlessActive } = useLocalSettings()
  const { pin, contactlessPickup } = order
  const isBeingBrought = isContactlessActive && (contactlessPickup === 'PREPARING' || contactlessPickup === 'READY')

  return pin && !isBeingBrought ? (
    <View style={[styles.pin, { borderColor }]}>
      <Typography center>
        PIN <Typography bold>{pin}</Typography>
      </Typography>
    </View>
  ) : null
}

const UNAVAILABLE: string[] = ['NOT_SALEABLE', 'SOLD_OUT']
const SERVICES = 'Služby'

const ProductLine = ({ row: { product, quantity }, isFaded }: { row: OrderRowRecord; isFaded: boolean }) => {
  const openProduct = useOpenProduct()
  const hasPicture = !!product.category && product.category !== SERVICES

  return (
    <Pressable
      role="link"
      disabled={UNAVAILABLE.includes(product.sellingState)}
      onPress={() => openProduct(product)}
      style={[styles.product, (isFaded || quantity === 0) && styles.faded]}
    >
      <ProductPicture uri={hasPicture ? product.thumbUrl : undefined} width={48} height={48} />
      <Typography link style={styles.name} testID="testIDOrdersPageProductName">
        {product.name}
      </Typography>
    </Pressable>
  )
}

type OrdersContentProps = {
  order: OrderRecord
  withPin?: boolean
  actionButton?: { onPress: () => void; variant: ButtonVariant; text: string }
}

/** What was ordered. Nothing for an order without rows. */
export const OrdersContent = ({ order, withPin = true, actionButton }: OrdersContentProps) => {
  const rows = getRecords(order.orderRows)
  const goods = rows.filter(onlyVisibleProducts)

  return rows.length > 0 ? (
    <View style={styles.content}>
      {withPin && <PinBonus order={order} />}
      {goods.map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same service can stand in an order twice
        <RecordBoundary key={`${row.product.id} ${index}`}>
          <ProductLine row={row} isFaded={order.canceled} />
        </RecordBoundary>
      ))}
      {!!order.customerCode && <Typography>Označení objednávky: {order.customerCode}</Typography>}
      {actionButton && (
        <Button variant={actionButton.variant} enabledSuccessPressed={false} onPress={actionButton.onPress}>
          {actionButton.text}
        </Button>
      )}
    </View>
  ) : null
}

const styles = StyleSheet.create({
  content: { gap: gap.gap12, padding: gap.gap12 },
  pin: { borderWidth: 1, borderRadius: border.radiusMedium, padding: gap.gap8 },
  product: { flexDirection: 'row', alignItems: 'center', gap: gap.gap12 },
  faded: { opacity: 0.4 },
  name: { flex: 1 },
})
