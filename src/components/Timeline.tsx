import { StyleSheet, View } from 'react-native'
import { Typography } from './Typography'

export type TimelineProps = {
  title: string
  content?: string
  color?: string
  colorRight?: string
  onRightPress?: () => void
}

/** A label and its value, such as a telephone number that opens a call. */
export const Timeline = ({ title, content, color, colorRight = color, onRightPress }: TimelineProps) => (
  <View style={styles.row}>
    <Typography h4 color={color} style={styles.title}>
      {title}
    </Typography>
    {content ? (
      <Typography
        h4
        color={colorRight}
        onPress={onRightPress}
        style={[styles.content, onRightPress && styles.pressable]}
        {...(onRightPress && { role: 'link' })}
      >
        {content}
      </Typography>
    ) : null}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { minWidth: 70 },
  content: { flexShrink: 1 },
  pressable: { paddingVertical: 12 },
})
