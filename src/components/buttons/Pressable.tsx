import type { ComponentProps, ReactNode } from 'react'
import { Pressable as BarePressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { forReader } from '@/platform/views/reader'
import { useOwnTap } from '@/platform/views/useOwnTap'

export type PressableProps = Omit<ComponentProps<typeof BarePressable>, 'hitSlop' | 'children' | 'style'> & {
  /** How far around its edge it can be pressed. */
  hitSlop?: number
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Fades while it is touched. */
export const Pressable = ({ style, hitSlop, children, onPress, ...props }: PressableProps) => {
  const isOwnTap = useOwnTap()
  return (
    <BarePressable
      {...forReader(props)}
      onPress={onPress && ((event) => isOwnTap(event) && onPress(event))}
      hitSlop={hitSlop}
      style={({ pressed }) => [pressed && styles.pressed, style]}
    >
      {/* A browser knows no `hitSlop`: there the room around the edge has to be a part of the control. */}
      {!!hitSlop && <View style={{ position: 'absolute', inset: -hitSlop }} />}
      {children}
    </BarePressable>
  )
}

const styles = StyleSheet.create({ pressed: { opacity: 0.4 } })
