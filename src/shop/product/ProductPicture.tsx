import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { IconDefaultCategory } from '@/components/pictures/images'
import { PlainPicture, PlainView } from '@/platform/views/plain'
import { border, colors } from '@/theme/tokens'

type ProductPictureProps = { uri?: string | null; width: number; height: number; style?: StyleProp<ViewStyle> }

/** The picture of a product tile. Its place is fixed and white from the start, so nothing moves when it arrives. */
export const ProductPicture = ({ uri, width, height, style }: ProductPictureProps) => (
  <PlainView style={[styles.ground, style]}>
    <PlainPicture uri={uri} fallback={IconDefaultCategory} style={[styles.picture, { width, height }]} />
  </PlainView>
)

const styles = StyleSheet.create({
  // The round corners show only in the dark theme.
  ground: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: border.radiusMedium,
    backgroundColor: colors.white,
  },
  picture: { borderRadius: border.radiusMedium },
})
