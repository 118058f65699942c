import { View } from 'react-native'
import { useFrame } from '@/platform/frame/frame'
import { ImageWithLoader } from './ImageWithLoader'

export const FullScreenPicture = ({ uri }: { uri?: string }) => {
  const { width, height } = useFrame()
  return (
    <View style={{ width, height }}>
      <ImageWithLoader source={{ uri }} />
    </View>
  )
}
