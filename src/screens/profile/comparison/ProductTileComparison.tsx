import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, ButtonVariant } from '@/components/buttons/Button'
import { IconCross, IconHeart, IconHeartFull } from '@/components/icons/icons'
import { Typography } from '@/components/texts/Typography'
import { useFavoritesActions } from '@/data/FavoritesProvider'
import { PlainPressable } from '@/platform/views/plain'
import { CountdownAvailability, useCountdownAvailability } from '@/shop/offers/countdown'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { getShownPrices, sayOldPrice } from '@/shop/product/price'
import { TileName } from '@/shop/product/TileName'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import type { CompareColumnProduct } from './compareColumns'
import { getTileWidths, TILE_HEIGHT, useColumnWidth } from './compareSizes'

type ProductTileComparisonProps = {
  product: CompareColumnProduct
  onPress: () => void
  remove: () => void
  onAddPress: () => void
  /** The variant of the button that adds the product to the basket. */
  variant: ButtonVariant
  style?: StyleProp<ViewStyle>
}

export const ProductTileComparison = ({
  product,
  onPress,
  remove,
  onAddPress,
  variant,
  style,
}: ProductTileComparisonProps) => {
  const table = useColors()
  const widths = getTileWidths(useColumnWidth())

  return (
    <View
      style={[
        styles.tile,
        { paddingHorizontal: widths.padding, backgroundColor: table['background-productTile'] },
        style,
      ]}
    >
      {/* The controls stand beside this press area: in a browser a press inside it would also open the product. */}
      <PlainPressable role="link" onPress={onPress} style={styles.pressArea} testID="testIDComparedProduct">
        <ProductPicture uri={product.thumbUrl} width={123} height={83} style={styles.picture} />
        <View style={styles.name}>
          <TileName name={product.name} color={table['link-primary']} />
        </View>
        {product.sellingState !== 'NOT_SALEABLE' && <Price product={product} />}
      </PlainPressable>
      <PlainPressable
        role="button"
        aria-label={`Odebrat z porovnání: ${product.name}`}
        onPress={remove}
        style={styles.cross}
        testID="testIDRemoveCompared"
      >
        <IconCross size={16} color={table['text-nonary']} />
      </PlainPressable>
      <AddingButton product={product} onAddPress={onAddPress} variant={variant} />
      <ProductHeartIconWithText id={product.id} />
    </View>
  )
}

/** Two long prices are written smaller, so that they stay side by side. */
const getPriceSize = (columnWidth: number, ...texts: string[]) =>
  Math.min(sizes.h3, (columnWidth - 2 * getTileWidths(columnWidth).padding) / (0.5 * texts.join(' ').length))

const Price = ({ product }: { product: CompareColumnProduct }) => {
  const table = useColors()
  const columnWidth = useColumnWidth()
  const { price, oldPrice } = getShownPrices(product)
  const size = getPriceSize(columnWidth, price ?? '', oldPrice ?? '')

  return (
    <View style={styles.price}>
      <Typography size={size} bold color={table[oldPrice ? 'text-timeline-red' : 'text-actionPrice']}>
        {price}
      </Typography>
      {!!oldPrice && (
        <Typography
          size={size}
          color={table['text-actionPrice']}
          marginLeft={gap.gap4}
          style={styles.struck}
          aria-label={sayOldPrice(oldPrice)}
        >
          {oldPrice}
        </Typography>
      )}
    </View>
  )
}

type AddingButtonProps = Pick<ProductTileComparisonProps, 'product' | 'onAddPress' | 'variant'>

const AddingButton = ({ product, onAddPress, variant }: AddingButtonProps) => {
  const availability = useCountdownAvailability(undefined, product.saleableFrom, product.timeLimitedOffer)
  const { button: width } = getTileWidths(useColumnWidth())
  const isComing = availability === CountdownAvailability.WILL_BE_ACTIVE
  const text = variant === ButtonVariant.SUCCESS ? 'V košíku' : 'Přidat do košíku'

  return (
    <Button
      variant={isComing ? ButtonVariant.DISABLED : variant}
      onPress={onAddPress}
      style={[styles.button, { width }]}
    >
      <Typography caption center color={useColors()['text-badgePicker-active']}>
        {isComing ? 'Již brzy' : text}
      </Typography>
    </Button>
  )
}

const HeartCircleWithText = ({ id }: { id: string }) => {
  const table = useColors()
  const { checkIsInFavorites, toggleFavorite } = useFavoritesActions()
  const isFavorite = checkIsInFavorites(id)

  return (
    <PlainPressable
      role="button"
      aria-label={isFavorite ? 'Odebrat z oblíbených' : 'Oblíbené'}
      onPress={() => void toggleFavorite(id)}
      style={styles.heart}
      testID="testIDHeartCircle"
    >
      {isFavorite ? <IconHeartFull size={12} /> : <IconHeart size={12} color={table['text-nonary']} />}
      <Typography small marginLeft={gap.gap8} color={table[isFavorite ? 'text-timeline-red' : 'text-nonary']}>
        {isFavorite ? 'Odebrat' : 'Oblíbené'}
      </Typography>
    </PlainPressable>
  )
}

/** Only a signed-in customer has favourites. */
const ProductHeartIconWithText = ({ id }: { id: string }) => useIsLoggedIn() && <HeartCircleWithText id={id} />

const styles = StyleSheet.create({
  tile: { height: TILE_HEIGHT, alignItems: 'center' },
  pressArea: { width: '100%', height: '100%', alignItems: 'center', paddingTop: 35 },
  picture: { borderRadius: 8, overflow: 'hidden' },
  name: { height: 40, width: '100%', marginTop: gap.gap4 },
  price: { height: 25, marginTop: 2, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  struck: { textDecorationLine: 'line-through' },
  cross: {
    position: 'absolute',
    top: gap.gap8,
    right: 0,
    width: 36,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: { position: 'absolute', top: 197, paddingHorizontal: gap.gap4 },
  heart: {
    position: 'absolute',
    bottom: 0,
    height: 36,
    paddingHorizontal: sizes.padding,
    flexDirection: 'row',
    alignItems: 'center',
  },
})
