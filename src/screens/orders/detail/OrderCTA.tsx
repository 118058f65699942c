import { useNavigation } from '@react-navigation/native'
import { AppState, StyleSheet } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { Button } from '@/components/buttons/Button'
import { useInAppBrowser } from '@/components/texts/useInAppBrowser'
import { useSingleRun } from '@/core/useSingleRun'
import { useLocalSettings } from '@/data/LocalSettingsProvider'
import { handleCreditCardPay } from '@/shop/order/handleCreditCardPay'
import { rereadOrders } from '@/shop/order/orderData'
import { gap } from '@/theme/tokens'
import { OrderCancelCTA } from '../cancel/OrderCancelCTA'
import type { OrderDetailProps } from './OrderDetail'

/** What a customer can still do with an order. */
export const OrderCTA = ({ order, onContactlessPress }: OrderDetailProps) => {
  const { isContactlessActive } = useLocalSettings()

  return (
    <>
      <OrderCancelCTA order={order} />
      {order.editable && <OrderEditCTA order={order} />}
      {!order.paid && !!order.paymentUrl && <PayButton url={order.paymentUrl} />}
      {isContactlessActive && order.contactlessPickup === 'FOR_PICKUP' && (
        <Button onPress={onContactlessPress} style={styles.button}>
          Vyzvednout objednávku
        </Button>
      )}
    </>
  )
}

const OrderEditCTA = ({ order }: { order: OrderRecord }) => {
  const { navigate } = useNavigation()
  const { orderId, note, orderRows, currencySymbol } = order
  return (
    <Button
      status="OUTLINED"
      style={styles.button}
      onPress={() => navigate('OrderEdit', { order: { id: orderId, note, orderRows, currencySymbol } })}
    >
      Editovat objednávku
    </Button>
  )
}

/** Waits until the application is in front again: Android reports the end of the payment page as soon as it opens. */
const untilInFront = () =>
  new Promise<void>((resolve) => {
    const check = () => {
      if (AppState.currentState !== 'background') {
        subscription.remove()
        resolve()
      }
    }
    const subscription = AppState.addEventListener('change', check)
    check()
  })

/**
 * Only reading the order again tells whether it was paid. Until then, further presses do nothing, so that nobody pays
 * twice.
 */
const PayButton = ({ url }: { url: string }) => {
  const { openLink } = useInAppBrowser()
  const { run: pay } = useSingleRun(async () => {
    await handleCreditCardPay(openLink, url)
    await untilInFront()
    await rereadOrders()
  })
  return (
    <Button onPress={pay} style={styles.button}>
      Zaplatit objednávku
    </Button>
  )
}

const styles = StyleSheet.create({ button: { marginTop: gap.gap16 } })
