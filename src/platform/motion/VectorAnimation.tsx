import LottieView from 'lottie-react-native'
import { View } from 'react-native'
import type { VectorAnimationProps } from './VectorAnimation.types'

export const VectorAnimation = ({ source, loop = true, style, testID }: VectorAnimationProps) => (
  <View style={style} testID={testID}>
    <LottieView source={source} autoPlay loop={loop} style={FILL} />
  </View>
)

const FILL = { width: '100%', height: '100%' } as const
