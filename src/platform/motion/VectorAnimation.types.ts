import type { AnimationObject } from 'lottie-react-native'
import type { StyleProp, ViewStyle } from 'react-native'

export type VectorAnimationProps = {
  /** The animation's JSON file, imported or required. */
  source: AnimationObject
  loop?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}
