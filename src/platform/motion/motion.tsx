import type { ViewProps } from 'react-native'
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated'
import type { Motion, MovingViewProps } from './motion.types'

const MOTIONS: Record<Motion, object> = {
  fadeIn: {
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: '300ms',
    animationFillMode: 'both',
  },
  pulse: {
    animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
    animationDuration: '800ms',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  },
  slide: { transitionProperty: ['transform', 'backgroundColor'], transitionDuration: '150ms' },
  dim: { transitionProperty: 'opacity', transitionDuration: '150ms', transitionDelay: '100ms' },
}

const getDelay = (delay: number): object => ({ animationDelay: `${delay}ms` })

export const MovingView = ({ motion, delay = 0, style, ...props }: MovingViewProps) => (
  <Animated.View {...props} style={[style, motion && MOTIONS[motion], motion === 'fadeIn' && getDelay(delay)]} />
)

/** Fades in and out, and springs to a new place. */
export const FadingView = (props: ViewProps) => (
  <Animated.View entering={FadeIn} exiting={FadeOut} layout={LinearTransition.springify()} {...props} />
)
