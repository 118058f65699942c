import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { ContactlessPickupState } from '@/api/records/order'
import { Button } from '@/components/buttons/Button'
import { IconRyxCategory } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { contactlessStyles } from '@/shop/order/contactless/contactlessStyles'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type ContactlessPickupCardProps = {
  state: ContactlessPickupState
  pickupPlace?: string
  pin?: string | null
  onDetailPress?: () => void
  onPickupPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** Tells that an order waits in a store, and what the customer can do now. */
export const ContactlessPickupCard = ({
  state,
  pickupPlace,
  pin,
  onDetailPress,
  onPickupPress,
  style,
}: ContactlessPickupCardProps) => {
  const table = useColors()

  switch (state) {
    case 'FOR_PICKUP':
      return (
        <View style={[contactlessStyles.box, style]} testID="testIDContactlessCard">
          <View style={styles.header}>
            <IconRyxCategory size={20} color={table['icon-quaternary']} />
            <Typography bold color={table['text-contactless-header-pickup']}>
              Připraveno k vyzvednutí
            </Typography>
          </View>
          <Typography>
            Vaše objednávka je připravena k vyzvednutí
            {!!pickupPlace && ' na pobočce '}
            <Typography bold>{pickupPlace}</Typography>
          </Typography>
          {onPickupPress && (
            <Button onPress={onPickupPress} style={styles.button}>
              Vyzvednout objednávku
            </Button>
          )}
        </View>
      )
    case 'PREPARING':
      return (
        <View style={[contactlessStyles.box, style]} testID="testIDContactlessCard">
          <Typography bold color={table['text-contactless-header-preparing']} marginBottom={gap.gap8}>
            Objednávku právě připravujeme
          </Typography>
          <Typography>Počkejte přibližně 4 minuty</Typography>
          {onDetailPress && (
            <Button status="OUTLINED" onPress={onDetailPress} style={styles.button}>
              Detail objednávky
            </Button>
          )}
        </View>
      )
    case 'READY':
      return (
        <View style={[contactlessStyles.box, contactlessStyles.ready, style]} testID="testIDContactlessCard">
          <Typography bold color={contactlessStyles.readyText.color}>
            Převezměte si svoji objednávku
          </Typography>
          {!!pin && (
            <Typography color={contactlessStyles.onReady.color} marginTop={gap.gap8}>
              PIN{' '}
              <Typography bold color={contactlessStyles.onReady.color}>
                {pin}
              </Typography>
            </Typography>
          )}
        </View>
      )
    default:
      return null
  }
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: gap.gap8, marginBottom: gap.gap8 },
  button: { marginTop: gap.gap16 },
})
