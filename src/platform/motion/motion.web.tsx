import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import type { Motion, MovingViewProps } from './motion.types'

// A browser moves these by itself; the animation library would make half of the first chunk.
const MOTIONS: Record<Motion, object> = {
  fadeIn: {
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: '300ms',
    animationFillMode: 'both',
  },
  pulse: {
    animationKeyframes: { from: { opacity: 1 }, to: { opacity: 0.4 } },
    animationDuration: '800ms',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  },
  slide: { transitionProperty: 'transform, background-color', transitionDuration: '150ms' },
  dim: { transitionProperty: 'opacity', transitionDuration: '150ms', transitionDelay: '100ms' },
}
const styles = StyleSheet.create(MOTIONS)

export const MovingView = ({ motion, delay = 0, style, ...props }: MovingViewProps) => {
  const wait = motion === 'fadeIn' && ({ animationDelay: `${delay}ms` } as ViewStyle)
  return <View {...props} style={[style, motion && styles[motion], wait]} />
}

export const FadingView = ({ style, ...props }: ViewProps) => <View {...props} style={[style, styles.fadeIn]} />
