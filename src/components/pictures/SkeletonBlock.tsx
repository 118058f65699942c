import type { StyleProp, ViewStyle } from 'react-native'
import { MovingView } from '@/platform/motion/motion'
import { useColors } from '@/theme/useColors'

/** Pulses in the place of something that is still loading. */
export const SkeletonBlock = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <MovingView motion="pulse" style={[{ backgroundColor: useColors()['contentLoader-background'] }, style]} />
)
