import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { ShopOpenHour, ShopOpenHourChange } from '@/api/records/shop'
import { Timeline } from '@/components/lists/Timeline'
import { Typography } from '@/components/texts/Typography'
import { colors, gap } from '@/theme/tokens'
import { getChangeDayTime, getWeekDayTime, getWeekEndTime } from './openingTimes'

type HoursProps<Hours> = { hours: Hours[]; style?: StyleProp<ViewStyle> }

export const OpeningHours = ({ hours, style }: HoursProps<ShopOpenHour>) => (
  <View style={[styles.hours, style]}>
    <Typography h3 bold marginBottom={gap.gap8} role="heading">
      Otevírací doba
    </Typography>
    {[...getWeekDayTime(hours), ...getWeekEndTime(hours)].map(({ title, content }) => (
      <Timeline key={title} title={title} content={content} />
    ))}
  </View>
)

/** The days on which the hours differ from those of the usual week. */
export const OpenHourChanges = ({ hours, style }: HoursProps<ShopOpenHourChange>) => (
  <View style={[styles.changes, style]}>
    <Typography h3 bold color={colors.orangeDarken2} marginBottom={10} role="heading">
      Změna otevírací doby
    </Typography>
    {getChangeDayTime(hours).map(({ title }) => (
      <Timeline key={title} title={title} color={colors.orangeDarken2} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  hours: { marginBottom: gap.gap12 },
  changes: { backgroundColor: colors.orangeLighten6, paddingVertical: gap.gap12, paddingHorizontal: gap.gap16 },
})
