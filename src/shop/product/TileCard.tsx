import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Typography } from '@/components/Typography'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { ProductPicture } from './ProductPicture'

type TileCardProps = {
  name: string
  uri?: string
  /** Whether the picture takes more of the card than usual. */
  hasLargePicture?: boolean
  stars: ReactNode
  /** Everything under the name that belongs to the press area. */
  children: ReactNode
  /** Buttons of their own: beside the press area, because in a browser a press inside it would also open the product. */
  controls?: ReactNode
  onPress?: () => void
  bordered?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** The card that all upright product tiles share: the same line of every tile in a row stands at the same height. */
export const TileCard = ({
  name,
  uri,
  hasLargePicture = false,
  stars,
  children,
  controls,
  onPress,
  bordered,
  style,
  testID,
}: TileCardProps) => {
  const table = useColors()

  return (
    <View
      style={[
        styles.card,
        { backgroundColor: table['background-productTile'], borderColor: table['border-productTile'] },
        bordered && styles.bordered,
        style,
      ]}
    >
      <Pressable
        role={onPress && 'link'}
        disabled={!onPress}
        onPress={onPress}
        style={styles.pressArea}
        testID={testID}
      >
        <ProductPicture
          uri={uri}
          width={hasLargePicture ? 100 : 83}
          height={hasLargePicture ? 134 : 120}
          style={[styles.picture, hasLargePicture && styles.largePicture]}
        />
        <View style={styles.texts}>
          <View style={styles.stars}>{stars}</View>
          <View style={styles.name}>
            <Typography caption center height={18} numberOfLines={2} testID="testIDProductItemName">
              {name}
            </Typography>
          </View>
          {children}
        </View>
      </Pressable>
      {controls}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { width: 170, height: 290, borderRadius: sizes.radius },
  bordered: { borderWidth: 1 },
  pressArea: { flex: 1 },
  picture: { height: 120, borderTopLeftRadius: sizes.radius - 1, borderTopRightRadius: sizes.radius - 1 },
  largePicture: { height: 144 },
  texts: { flex: 1, paddingHorizontal: gap.gap12, paddingTop: gap.gap2, paddingBottom: gap.gap12 },
  stars: { height: 20, alignItems: 'center' },
  name: { height: 40 },
})
