import { StyleSheet } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type TagProps = { text: string; onPress?: () => void }

export const Tag = ({ text, onPress }: TagProps) => (
  <Pressable
    role={onPress && 'link'}
    disabled={!onPress}
    onPress={onPress}
    hitSlop={5}
    style={[styles.tag, { backgroundColor: useColors()['background-tag'] }]}
  >
    <Typography caption>{text}</Typography>
  </Pressable>
)

const styles = StyleSheet.create({
  tag: { borderRadius: border.radiusLarge, paddingHorizontal: gap.gap12, paddingVertical: gap.gap8 },
})
