import { Image } from 'expo-image'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { IconDefaultCategory } from '@/components/pictures/images'
import { colors } from '@/theme/tokens'

type ProductPictureProps = { uri?: string | null; width: number; height: number; style?: StyleProp<ViewStyle> }

/**
 * The picture of a product tile. Its place is fixed and white from the start, so nothing moves when it arrives, and it
 * keeps no state: a listing draws it by the thousand.
 */
export const ProductPicture = ({ uri, width, height, style }: ProductPictureProps) => (
  <View style={[styles.ground, style]}>
    <Image
      source={uri ? { uri } : IconDefaultCategory}
      // A recycled tile must not show its former product until the new picture is there.
      recyclingKey={uri}
      contentFit="contain"
      style={{ width, height }}
    />
  </View>
)

const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white },
})
