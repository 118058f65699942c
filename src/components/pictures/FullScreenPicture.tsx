import { View } from 'react-native'
import { useFrame } from '@/platform/frame/frame'
import { ImageWithLoader } from './ImageWithLoader'

export const FullScreenPicture = ({ uri, label }: { uri?: string; label?: string }) => {
  const { width, height } = useFrame()
  return (
    <View style={{ width, height }}>
      <ImageWithLoader source={{ uri }} label={label} />
    </View>
  )
}
