import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { ProductPicture } from './ProductPicture'

type TileCardProps = {
  name: string
  uri?: string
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
export const TileCard = ({ name, uri, stars, children, controls, onPress, bordered, style, testID }: TileCardProps) => {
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
        <ProductPicture uri={uri} width={83} height={120} style={styles.picture} />
        <View style={styles.texts}>
          <View style={styles.stars}>{stars}</View>
          <View style={styles.name}>
            <Typography
              caption
              center
              height={18}
              paddingHorizontal={gap.gap8}
              numberOfLines={2}
              testID="testIDProductItemName"
            >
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
  picture: { borderTopLeftRadius: sizes.radius - 1, borderTopRightRadius: sizes.radius - 1 },
  texts: { flex: 1, paddingHorizontal: gap.gap4, paddingTop: gap.gap4, paddingBottom: gap.gap8 },
  stars: { height: 20, alignItems: 'center' },
  name: { height: 40, marginTop: gap.gap2 },
})
