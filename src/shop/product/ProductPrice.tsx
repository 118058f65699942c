import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PriceWithPoints, ProductListItem, SellingState } from '@/api/records/product'
import { Typography } from '@/components/texts/Typography'
import { isDefined } from '@/core/presence'
import { PlainText, PlainView } from '@/platform/views/plain'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getShownPrices, hasPoints, sayOldPrice } from './price'
import { useTileStyles } from './tileStyles'

type MemoPriceProps = Pick<ProductListItem, 'normalPrice' | 'actionPrice'> & {
  sellingState?: SellingState
  style?: StyleProp<ViewStyle>
}

/** The price of a product tile, the regular one struck through beside a better one. What is not sold has none. */
export const MemoPrice = ({ style, ...product }: MemoPriceProps) => {
  const tileStyles = useTileStyles()
  const { price, oldPrice } = getShownPrices(product)

  return (
    product.sellingState !== 'NOT_SALEABLE' &&
    !!price && (
      <PlainView style={[styles.tilePrice, style]}>
        <PlainText style={oldPrice ? tileStyles.actionPrice : tileStyles.price}>{price}</PlainText>
        {!!oldPrice && (
          <PlainText style={tileStyles.cardOldPrice} aria-label={sayOldPrice(oldPrice)}>
            {oldPrice}
          </PlainText>
        )}
      </PlainView>
    )
  )
}

type PriceTextComponentProps = Pick<ProductPriceProps, 'priceText' | 'bfTheme'>

export const PriceTextComponent = ({ priceText, bfTheme }: PriceTextComponentProps) => {
  const table = useColors(bfTheme ? 'DARK' : undefined)
  return priceText ? (
    <Typography caption numberOfLines={1} color={table['text-ProductDetailPriceAndCta-AdditionalInfo']}>
      {priceText}
    </Typography>
  ) : null
}

type ProductPriceProps = {
  normalPrice: number
  actionPrice?: number
  sellingState?: SellingState
  horizontal?: boolean
  /** A discount such as "10%". */
  sale?: string
  style?: StyleProp<ViewStyle>
  /** A line above the prices of the horizontal layout. */
  priceText?: string | null
  /** What the chosen configuration costs on top. */
  extraPriceDiff?: number
  priceWithPoints?: PriceWithPoints | null
  showPriceWithPoints?: boolean
  /** The look of a Black Friday event, which is dark in both themes. */
  bfTheme?: boolean
}

/** The price block of the product page's bottom panel and of the pages beside it. */
export const ProductPrice = ({
  normalPrice,
  actionPrice,
  sellingState,
  horizontal = false,
  sale,
  style,
  priceText,
  extraPriceDiff = 0,
  priceWithPoints,
  showPriceWithPoints = false,
  bfTheme = false,
}: ProductPriceProps) => {
  const table = useColors(bfTheme ? 'DARK' : undefined)
  const points = showPriceWithPoints && hasPoints(priceWithPoints) ? priceWithPoints : undefined
  const reducedPrice = points ? points.priceInMoneyInclVat : actionPrice || undefined
  // The cost of the configuration is added to the price that the customer pays, never to the struck one.
  const { price, oldPrice, discount } = getShownPrices(
    isDefined(reducedPrice)
      ? { normalPrice, price: reducedPrice + extraPriceDiff, sellingState }
      : { normalPrice: normalPrice + extraPriceDiff, sellingState },
  )
  const mainToken = points || oldPrice ? 'text-ProductPrice-actionPrice' : 'text-primary'

  const mainPrice = !!price && (
    <Typography header bold color={bfTheme ? colors.white : table[mainToken]} testID="testIDCompletePrice">
      {price}
    </Typography>
  )
  const oldPriceLine = !!oldPrice && (
    <View style={!horizontal && styles.oldPriceAbove}>
      {!!sale && !!discount && !horizontal && (
        <Typography h3 bold marginRight={5} color={table['text-ProductPrice-percentage']}>
          {sale} sleva
        </Typography>
      )}
      <Typography
        h3
        bold
        style={styles.struck}
        color={table['text-ProductPrice-oldPrice']}
        aria-label={sayOldPrice(oldPrice)}
      >
        {oldPrice}
      </Typography>
    </View>
  )

  if (!horizontal) {
    return (
      <View style={style}>
        {oldPriceLine}
        {mainPrice}
      </View>
    )
  }
  if (points) {
    return (
      <View style={[styles.row, style]}>
        {mainPrice}
        <Typography caption semibold orange marginLeft={5}>
          + {points.priceInPoints} b
        </Typography>
      </View>
    )
  }
  return (
    <View style={[styles.row, style]}>
      <View style={styles.shrinking}>
        <PriceTextComponent priceText={priceText} bfTheme={bfTheme} />
        <View style={[styles.row, styles.wrapping]}>
          {mainPrice}
          {oldPriceLine}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  tilePrice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: gap.gap2,
  },
  struck: { textDecorationLine: 'line-through' },
  oldPriceAbove: { flexDirection: 'row', marginBottom: gap.gap4 },
  shrinking: { flexShrink: 1 },
  // In a narrow place the old price stands below.
  wrapping: { flexWrap: 'wrap', columnGap: gap.gap8 },
})
