import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { SellingState } from '@/api/records/product'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { isAvailabilityShown, useAvailabilityColor } from './availability'
import { MemoInlineProductTileInfoBar } from './InfoBar'
import { ProductPicture } from './ProductPicture'
import { getPriceAdvanced } from './price'
import { AddToFavoriteButton, CompareButton } from './productButtons'
import { MemoRatingStars } from './RatingStars'

export const getDiscountInPercentage = (normalPrice: number, actionPrice: number) =>
  100 - Math.round((actionPrice / normalPrice) * 100)

type PriceAndPointsProps = { normalPrice: number; actionPrice?: number; bonusPoints?: number }

export const InlineProductTilePriceAndPoints = ({ normalPrice, actionPrice, bonusPoints }: PriceAndPointsProps) => {
  const table = useColors()
  const normalText = getPriceAdvanced({ price: normalPrice })

  return (
    <View style={styles.price}>
      {actionPrice ? (
        <>
          <View style={styles.discount}>
            <Typography size={12} bold marginRight={gap.gap4} color={table['text-productTile-actionPrice']}>
              {getDiscountInPercentage(normalPrice, actionPrice)}% sleva
            </Typography>
            <Typography size={12} style={styles.struck} color={table['text-discussion-userDate']}>
              {normalText}
            </Typography>
          </View>
          <Typography h3 bold color={table['text-productTile-actionPrice']}>
            {getPriceAdvanced({ price: actionPrice })}
          </Typography>
        </>
      ) : (
        <Typography h3 bold>
          {normalText}
        </Typography>
      )}
      {!!bonusPoints && (
        <Typography caption medium marginTop={2} color={table['text-points']}>
          + {bonusPoints} bodů
        </Typography>
      )}
    </View>
  )
}

type AdditionalInfoProps = { pricePerMeasureUnit?: string; availability?: string }

export const InlineProductTileAdditionalInfo = ({ pricePerMeasureUnit, availability }: AdditionalInfoProps) => {
  const table = useColors()
  const availabilityColor = useAvailabilityColor(availability)

  return (
    <>
      {!!pricePerMeasureUnit && (
        <Typography small marginTop={2} color={table['text-productTile-AdditionalInfo']}>
          {pricePerMeasureUnit}
        </Typography>
      )}
      {isAvailabilityShown(availability) && (
        <Typography size={11} marginTop={2} numberOfLines={1} adjustsFontSizeToFit color={availabilityColor}>
          {availability}
        </Typography>
      )}
    </>
  )
}

type InlineProductTileProps = PriceAndPointsProps &
  AdditionalInfoProps & {
    id: string
    name: string
    uri?: string
    actionTypes?: readonly string[]
    ratingsCount?: number
    averageRatingInPercent?: number
    sellingState?: SellingState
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
  const table = useColors()
  const navigation = useNavigation()
  const openDetail = () => navigation.navigate('RootProductDetail', { item: { id, name, thumbUrl: uri } })

  return (
    <View style={[styles.tile, { borderColor: table['border-productTile'] }]}>
      <Pressable role="link" onPress={onPress ?? openDetail} style={styles.pressArea} testID={testID}>
        <ProductPicture uri={uri} width={94} height={86} style={styles.picture} />
        <View style={styles.texts}>
          <Typography caption numberOfLines={2} color={table['text-timeline-black']} testID="testIDProductItemName">
            {name}
          </Typography>
          <MemoInlineProductTileInfoBar actionTypes={actionTypes} />
          {!!averageRatingInPercent && <MemoRatingStars count={ratingsCount} totalPercent={averageRatingInPercent} />}
          <InlineProductTilePriceAndPoints
            normalPrice={normalPrice}
            actionPrice={actionPrice}
            bonusPoints={bonusPoints}
          />
          <InlineProductTileAdditionalInfo pricePerMeasureUnit={pricePerMeasureUnit} availability={availability} />
        </View>
      </Pressable>
      {/* Over the press area instead of inside it: in a browser a press would also open the product. */}
      <View style={styles.buttons}>
        <AddToFavoriteButton id={id} withTextLabel={false} withoutRightGap />
        {sellingState !== 'NOT_SALEABLE' && <CompareButton id={id} />}
      </View>
      {!!shortDescription && (
        <Typography small marginBottom={gap.gap12}>
          {shortDescription}
        </Typography>
      )}
    </View>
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
  struck: { textDecorationLine: 'line-through' },
  // The press areas reach past their icons: over the last line of text, to the left of it and down to the next tile.
  buttons: {
    flexDirection: 'row',
    height: 44,
    marginTop: -40,
    marginLeft: PICTURE_COLUMN - 12,
    alignSelf: 'flex-start',
  },
})
