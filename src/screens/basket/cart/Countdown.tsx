import { StyleSheet, View } from 'react-native'
import { Button, getVariant } from '@/components/buttons/Button'
import { IconClock } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { useIsBlackFridayActive } from '@/data/blackFriday'
import { DEFAULT_WAS_ACTIVE_TIME, useCountdown } from '@/shop/offers/countdown'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

/** The time left until the given moment. */
export const useCountdownInfo = (end: number) => {
  const { time = DEFAULT_WAS_ACTIVE_TIME } = useCountdown(end, null, true)
  return { hours: 24 * time.days + time.hours, minutes: time.minutes, seconds: time.seconds }
}

const RunningReservation = ({ end, color }: { end: number; color: string }) => {
  const { hours, minutes, seconds } = useCountdownInfo(end)
  const time = `${60 * hours + minutes}m:\u00a0${String(seconds).padStart(2, '0')}s`

  return (
    <>
      <Title color={color} text={`Rezervace končí za ${time}`} />
      <Typography caption center color={color}>
        Neváhejte s dokončením objednávky.
      </Typography>
    </>
  )
}

const Title = ({ color, text }: { color: string; text: string }) => (
  <View style={styles.title}>
    <IconClock size={18} color={color} />
    <Typography bold h3 color={color} style={styles.titleText}>
      {text}
    </Typography>
  </View>
)

type CountdownProps = {
  isTimedOut: boolean
  refreshCart: () => unknown
  /** A change of the basket or the renewal itself is on its way. */
  isRefreshing: boolean
  /** The end of the reservation in epoch milliseconds. */
  initialTime: number
}

/** How long the shop still holds the goods, and the way to make it hold them again. */
export const Countdown = ({ isTimedOut, refreshCart, isRefreshing, initialTime }: CountdownProps) => {
  const themeColors = useColors()
  const isBlackFriday = useIsBlackFridayActive()
  const color = isBlackFriday ? colors.white : themeColors['text-primary']

  return (
    <View
      style={[
        styles.box,
        { borderColor: themeColors['countdown-border'] },
        isBlackFriday && { backgroundColor: colors.black },
      ]}
    >
      {isTimedOut ? (
        <>
          <Title color={color} text="Rezervace ukončena" />
          <Typography caption center color={color}>
            Uplynula doba po kterou jsme vám zboží rezervovali. Vaši rezervaci můžete obnovit.
          </Typography>
          <Button
            status="OUTLINED"
            variant={getVariant(isRefreshing, false)}
            onPress={() => void refreshCart()}
            style={styles.button}
          >
            Obnovit rezervaci
          </Button>
        </>
      ) : (
        <RunningReservation end={initialTime} color={color} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 3, padding: gap.gap12, marginBottom: gap.gap12, alignItems: 'center' },
  title: { flexDirection: 'row', alignItems: 'center', marginBottom: gap.gap4 },
  titleText: { marginLeft: gap.gap8 },
  button: { alignSelf: 'stretch', marginTop: gap.gap12 },
})
