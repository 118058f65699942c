import { useWindowDimensions, View } from 'react-native'
import { ImageWithLoader } from './ImageWithLoader'

export const FullScreenPicture = ({ uri }: { uri?: string }) => {
  const { width, height } = useWindowDimensions()
  return (
    <View style={{ width, height }}>
      <ImageWithLoader source={{ uri }} />
    </View>
  )
}
