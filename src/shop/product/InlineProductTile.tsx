import { StyleSheet } from 'react-native'
import type { SellingState } from '@/api/records/product'
import { PlainPressable, PlainText, PlainView } from '@/platform/views/plain'
import { border, gap } from '@/theme/tokens'
import { getAvailabilityToken, isAvailabilityShown } from './availability'
import { MemoInlineProductTileInfoBar } from './InfoBar'
import { ProductPicture } from './ProductPicture'
import { getShownPrices, sayOldPrice } from './price'
import { AddToFavoriteButton, CompareButton } from './productButtons'
import { MemoRatingStars } from './RatingStars'
import { useTileStyles } from './tileStyles'
import { useOpenProduct } from './useOpenProduct'

type PriceAndPointsProps = {
  normalPrice: number
  actionPrice?: number
  sellingState?: SellingState
  bonusPoints?: number
}

export const InlineProductTilePriceAndPoints = ({ bonusPoints, ...product }: PriceAndPointsProps) => {
  const tileStyles = useTileStyles()
  const { price, oldPrice, discount } = getShownPrices(product)
  const pointsText = bonusPoints && `+ ${bonusPoints} bodů`

  return (
    <PlainView style={styles.price}>
      {!!oldPrice && (
        <PlainView style={styles.discount}>
          {!!discount && <PlainText style={tileStyles.discount}>{`${discount}% sleva`}</PlainText>}
          <PlainText style={tileStyles.rowOldPrice} aria-label={sayOldPrice(oldPrice)}>
            {oldPrice}
          </PlainText>
        </PlainView>
      )}
      {!!price && <PlainText style={oldPrice ? tileStyles.actionPrice : tileStyles.price}>{price}</PlainText>}
      {!!pointsText && <PlainText style={tileStyles.points}>{pointsText}</PlainText>}
    </PlainView>
  )
}

type AdditionalInfoProps = { pricePerMeasureUnit?: string; availability?: string }

export const InlineProductTileAdditionalInfo = ({ pricePerMeasureUnit, availability }: AdditionalInfoProps) => {
  const tileStyles = useTileStyles()

  return (
    <>
      {!!pricePerMeasureUnit && (
        <PlainText style={[tileStyles.unitPrice, tileStyles.below]}>{pricePerMeasureUnit}</PlainText>
      )}
      {isAvailabilityShown(availability) && (
        <PlainText
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[tileStyles[getAvailabilityToken(availability)], tileStyles.below]}
        >
          {availability}
        </PlainText>
      )}
    </>
  )
}

type InlineProductTileProps = PriceAndPointsProps &
  AdditionalInfoProps & {
    id: string
    name: string
    uri?: string
    actionTypes?: string[]
    ratingsCount?: number
    averageRatingInPercent?: number
    shortDescription?: string
    onPress?: () => void
    testID?: string
  }

/** A product as one row of a list. */
export const InlineProductTile = ({
  id,
  name,
  uri,
  actionTypes,
  ratingsCount,
  averageRatingInPercent,
  normalPrice,
  actionPrice,
  bonusPoints,
  pricePerMeasureUnit,
  availability,
  sellingState,
  shortDescription,
  onPress,
  testID,
}: InlineProductTileProps) => {
  const tileStyles = useTileStyles()
  const openProduct = useOpenProduct()
  const openDetail = () => openProduct({ id, name, thumbUrl: uri, normalPrice, actionPrice, actionTypes, sellingState })

  return (
    <PlainView style={[styles.tile, tileStyles.row]}>
      <PlainPressable role="link" onPress={onPress ?? openDetail} style={styles.pressArea} testID={testID}>
        <ProductPicture uri={uri} width={94} height={86} style={styles.picture} />
        <PlainView style={styles.texts}>
          <PlainText numberOfLines={2} style={tileStyles.rowName} testID="testIDProductItemName">
            {name}
          </PlainText>
          <MemoInlineProductTileInfoBar actionTypes={actionTypes} />
          {!!averageRatingInPercent && <MemoRatingStars count={ratingsCount} totalPercent={averageRatingInPercent} />}
          <InlineProductTilePriceAndPoints
            normalPrice={normalPrice}
            actionPrice={actionPrice}
            sellingState={sellingState}
            bonusPoints={bonusPoints}
          />
          <InlineProductTileAdditionalInfo pricePerMeasureUnit={pricePerMeasureUnit} availability={availability} />
        </PlainView>
      </PlainPressable>
      {/* Over the press area instead of inside it: in a browser a press would also open the product. */}
      <PlainView style={styles.buttons}>
        <AddToFavoriteButton id={id} withTextLabel={false} withoutRightGap />
        {sellingState !== 'NOT_SALEABLE' && <CompareButton id={id} />}
      </PlainView>
      {!!shortDescription && <PlainText style={tileStyles.description}>{shortDescription}</PlainText>}
    </PlainView>
  )
}

const PICTURE_COLUMN = 94 + gap.gap12

const styles = StyleSheet.create({
  tile: { width: '100%', minHeight: 102, paddingTop: gap.gap12, borderBottomWidth: 1 },
  pressArea: { flexDirection: 'row' },
  picture: { height: 94, marginRight: gap.gap12, borderRadius: border.radiusLarge },
  texts: { flex: 1, rowGap: gap.gap2, paddingRight: gap.gap12, paddingBottom: 40 },
  price: { marginTop: gap.gap2 },
  discount: { flexDirection: 'row', marginTop: gap.gap4 },
  // The press areas reach past their icons: over the last line of text, to the left of it and down to the next tile.
  buttons: {
    flexDirection: 'row',
    height: 44,
    marginTop: -40,
    marginLeft: PICTURE_COLUMN - 12,
    alignSelf: 'flex-start',
  },
})
