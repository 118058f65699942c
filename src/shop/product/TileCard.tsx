import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { PlainPressable, PlainView } from '@/platform/views/plain'
import { gap, sizes } from '@/theme/tokens'
import { ProductPicture } from './ProductPicture'
import { TileName } from './TileName'
import { useTileStyles } from './tileStyles'

type TileCardProps = {
  name: string
  uri?: string
  hasLargePicture?: boolean
  stars: ReactNode
  badge: ReactNode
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
  hasLargePicture,
  stars,
  badge,
  children,
  controls,
  onPress,
  bordered,
  style,
  testID,
}: TileCardProps) => {
  const tileStyles = useTileStyles()
  const content = (
    <>
      <ProductPicture
        uri={uri}
        {...(hasLargePicture ? { width: 100, height: 134 } : { width: 83, height: 120 })}
        style={styles.picture}
      />
      <PlainView style={styles.texts}>
        <PlainView style={styles.stars}>{stars}</PlainView>
        <PlainView style={styles.name}>
          <TileName name={name} />
        </PlainView>
        {children}
      </PlainView>
      {badge}
    </>
  )

  return (
    <PlainView style={[styles.card, tileStyles.card, bordered && styles.bordered, style]}>
      {onPress ? (
        <PlainPressable role="link" onPress={onPress} style={styles.pressArea} testID={testID}>
          {content}
        </PlainPressable>
      ) : (
        <PlainView style={styles.pressArea}>{content}</PlainView>
      )}
      {controls}
    </PlainView>
  )
}

const styles = StyleSheet.create({
  card: { width: 170, height: 290, borderRadius: sizes.radius },
  bordered: { borderWidth: 1 },
  pressArea: { flex: 1 },
  picture: {
    borderTopLeftRadius: sizes.radius - 1,
    borderTopRightRadius: sizes.radius - 1,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  texts: { flex: 1, paddingHorizontal: gap.gap4, paddingTop: gap.gap4, paddingBottom: gap.gap8 },
  stars: { height: 20, alignItems: 'center' },
  name: { height: 40, marginTop: gap.gap2, paddingHorizontal: gap.gap8 },
})
