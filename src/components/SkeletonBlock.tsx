import type { StyleProp, ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { useColors } from '@/theme/useColors'

/** Pulses in the place of something that is still loading. */
export const SkeletonBlock = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <Animated.View style={[{ backgroundColor: useColors()['contentLoader-background'] }, style, PULSING]} />
)

const PULSING = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
  animationDuration: '800ms',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const
