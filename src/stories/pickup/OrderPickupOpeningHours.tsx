import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { PickupPoint } from '@/api/records/delivery'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'

type Hours = PickupPoint['openingHours']

/** The days from today to the end of the list, then those before it. Without a today they stay in their order. */
export const sortSinceToday = ({ openingHours }: Pick<Hours, 'openingHours'>) => {
  const days = getRecords(openingHours)
  const today = Math.max(
    0,
    days.findIndex(({ relativeDayName }) => relativeDayName === 'Dnes'),
  )
  return [...days.slice(today), ...days.slice(0, today)]
}

export const OrderPickupOpeningHours = ({ data }: { data?: Hours }) =>
  data &&
  sortSinceToday(data).map(
    ({ dayOfWeek, dayName, relativeDayName, morningOpeningHours, afternoonOpeningHours }, index) => {
      const isClosed = !morningOpeningHours
      const isBold = relativeDayName ? index === 0 : isClosed
      return (
        <View key={dayOfWeek} style={styles.row}>
          <Typography bold={isBold} red={isClosed} style={styles.day}>
            {(relativeDayName || dayName).toLocaleLowerCase('cs')}
          </Typography>
          <View style={styles.hours}>
            <Typography bold={isBold} red={isClosed}>
              {morningOpeningHours || 'zavřeno'}
            </Typography>
            {!!afternoonOpeningHours && <Typography bold={index === 0}>{afternoonOpeningHours}</Typography>}
          </View>
        </View>
      )
    },
  )

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: gap.gap2 },
  day: { flex: 1 },
  hours: { flex: 2, flexDirection: 'row', columnGap: 15 },
})
