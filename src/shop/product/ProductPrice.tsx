import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PriceWithPoints } from '@/api/records/product'
import { Typography } from '@/components/texts/Typography'
import { PlainText, PlainView } from '@/platform/views/plain'
import { colors, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getPriceAdvanced } from './price'
import { useTileStyles } from './tileStyles'

type MemoPriceProps = { normalPrice: number; actionPrice?: number; style?: StyleProp<ViewStyle> }

/** The price of a product tile, the regular one struck through beside a better one. */
export const MemoPrice = ({ normalPrice, actionPrice, style }: MemoPriceProps) => {
  const tileStyles = useTileStyles()
  const normalText = getPriceAdvanced({ price: normalPrice })

  return (
    <PlainView style={[styles.tilePrice, style]}>
      {!!actionPrice && (
        <PlainText style={tileStyles.actionPrice}>{getPriceAdvanced({ price: actionPrice })}</PlainText>
      )}
      <PlainText style={actionPrice ? tileStyles.cardOldPrice : tileStyles.price}>{normalText}</PlainText>
    </PlainView>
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

/** Puts the whole extra cost of a configuration on the one price that the customer would pay. */
export const useExtraPriceDiff = (
  extraPriceDiff?: number,
  actionPrice?: number,
  priceWithPoints?: number,
  showPriceWithPoints?: boolean,
) => {
  const extra = extraPriceDiff ?? 0
  const isOnPoints = !!priceWithPoints && !!showPriceWithPoints
  const isOnAction = !isOnPoints && !!actionPrice
  return {
    priceWithPointsExtra: isOnPoints ? extra : 0,
    actionPriceExtra: isOnAction ? extra : 0,
    normalPriceExtra: isOnPoints || isOnAction ? 0 : extra,
  }
}

type ProductPriceProps = {
  normalPrice: number
  actionPrice?: number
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
  horizontal = false,
  sale,
  style,
  priceText,
  extraPriceDiff,
  priceWithPoints,
  showPriceWithPoints = false,
  bfTheme = false,
}: ProductPriceProps) => {
  const table = useColors(bfTheme ? 'DARK' : undefined)
  const pointsPrice = priceWithPoints?.priceInMoneyInclVat
  const extra = useExtraPriceDiff(extraPriceDiff, actionPrice, pointsPrice, showPriceWithPoints)

  const normalText = getPriceAdvanced({ price: normalPrice + extra.normalPriceExtra })
  const actionText = actionPrice ? getPriceAdvanced({ price: actionPrice + extra.actionPriceExtra }) : null
  const isInPoints = !!priceWithPoints && showPriceWithPoints
  const pointsText = isInPoints && getPriceAdvanced({ price: (pointsPrice ?? 0) + extra.priceWithPointsExtra })
  const isReduced = isInPoints || !!actionText
  const mainToken = isReduced ? 'text-ProductPrice-actionPrice' : 'text-primary'

  const mainPrice = (
    <Typography header bold color={bfTheme ? colors.white : table[mainToken]} testID="testIDCompletePrice">
      {pointsText || actionText || normalText}
    </Typography>
  )
  const oldPrice = isReduced && (
    <View style={!horizontal && styles.oldPriceAbove}>
      {sale && !horizontal && (
        <Typography h3 bold marginRight={5} color={table['text-ProductPrice-percentage']}>
          {sale} sleva
        </Typography>
      )}
      <Typography h3 bold style={styles.struck} color={table['text-ProductPrice-oldPrice']}>
        {normalText}
      </Typography>
    </View>
  )

  if (!horizontal) {
    return (
      <View style={style}>
        {oldPrice}
        {mainPrice}
      </View>
    )
  }
  if (isInPoints) {
    return (
      <View style={[styles.row, style]}>
        {mainPrice}
        {!!priceWithPoints.priceInPoints && (
          <Typography caption semibold orange marginLeft={5}>
            + {priceWithPoints.priceInPoints} b
          </Typography>
        )}
      </View>
    )
  }
  return (
    <View style={[styles.row, style]}>
      <View style={styles.shrinking}>
        <PriceTextComponent priceText={priceText} bfTheme={bfTheme} />
        <View style={[styles.row, styles.wrapping]}>
          {mainPrice}
          {oldPrice}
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
