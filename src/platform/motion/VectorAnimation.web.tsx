import { setWasmUrl } from '@lottiefiles/dotlottie-react'
import { Asset } from 'expo-asset'
import LottieView from 'lottie-react-native'
import { View } from 'react-native'
import type { VectorAnimationProps } from './VectorAnimation.types'

// Without this the player is fetched from a public host.
setWasmUrl(Asset.fromModule(require('@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm')).uri)

export const VectorAnimation = ({ source, loop = true, style, testID }: VectorAnimationProps) => (
  <View style={style} testID={testID}>
    <LottieView source={source} autoPlay loop={loop} webStyle={FILL} />
  </View>
)

const FILL = { width: '100%', height: '100%' }
