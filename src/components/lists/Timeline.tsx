import { StyleSheet, View } from 'react-native'
import { gap } from '@/theme/tokens'
import { Pressable } from '../buttons/Pressable'
import { Typography } from '../texts/Typography'

export type TimelineProps = {
  title: string
  content?: string
  color?: string
  colorRight?: string
  onRightPress?: () => void
}

/** A label and its value, such as a telephone number that opens a call. */
export const Timeline = ({ title, content, color, colorRight = color, onRightPress }: TimelineProps) => {
  const value = (
    <Typography h4 color={colorRight} style={styles.value}>
      {content}
    </Typography>
  )
  return (
    <View style={styles.row}>
      <Typography h4 color={color} style={styles.title}>
        {title}
      </Typography>
      {content && onRightPress ? (
        <Pressable role="button" onPress={onRightPress} style={styles.pressable}>
          {value}
        </Pressable>
      ) : (
        content && value
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { minWidth: 70, paddingRight: gap.gap8 },
  value: { flexShrink: 1 },
  pressable: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
})
