import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/api/records/order'
import { Typography } from '@/components/texts/Typography'
import { useLocalSettings } from '@/data/LocalSettingsProvider'
import { contactlessStyles } from '@/shop/order/contactless/contactlessStyles'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

export const PreparingText = () => (
  <>
    <Typography bold>Objednávku právě připravujeme</Typography>
    <Typography>Počkejte přibližně 4 minuty</Typography>
  </>
)

export const ReadyText = ({ pinLabel, pin }: { pinLabel: string; pin?: string | null }) => (
  <>
    <Typography bold color={contactlessStyles.readyText.color}>
      Převezměte si svoji objednávku
    </Typography>
    {!!pin && (
      <Typography color={contactlessStyles.onReady.color}>
        {pinLabel}{' '}
        <Typography bold color={contactlessStyles.onReady.color}>
          {pin}
        </Typography>
      </Typography>
    )}
  </>
)

/** Stands at the top of an order that is being brought to the counter. */
export const OrderContactlessInfo = ({ order }: { order: OrderRecord }) => {
  const { isContactlessActive } = useLocalSettings()
  const backgroundColor = useColors()['order-contactless-list-header']

  if (isContactlessActive && order.contactlessPickup === 'PREPARING') {
    return (
      <View style={[contactlessStyles.box, styles.banner, { backgroundColor }]}>
        <PreparingText />
      </View>
    )
  }
  if (isContactlessActive && order.contactlessPickup === 'READY') {
    return (
      <View style={[contactlessStyles.box, styles.banner, contactlessStyles.ready]}>
        <ReadyText pinLabel="PIN" pin={order.pin} />
      </View>
    )
  }
  return null
}

const styles = StyleSheet.create({ banner: { marginBottom: gap.gap16 } })
