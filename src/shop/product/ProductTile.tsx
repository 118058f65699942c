import type { PropsWithChildren, ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import type { ProductListItem, SellingState } from '@/api/records/product'
import type { ButtonVariant } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import { EMPTY_ARRAY, findOne } from '@/core/lists'
import { useSharedData } from '@/data/reading/useApi'
import { useFrame } from '@/platform/frame/frame'
import { PlainView } from '@/platform/views/plain'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { MemoProductHeartIcon } from './HeartCircle'
import { MemoPrice } from './ProductPrice'
import { getShownPrices, hasPoints, sayOldPrice } from './price'
import { MemoRatingStars, RatingStars } from './RatingStars'
import { TileCard } from './TileCard'
import { MemoTypeBonus } from './TypeBonus'
import { MemoContentNoAdding, MemoContentWithAdding } from './tileLines'
import { useOpenProduct } from './useOpenProduct'

/** The action types that a tile may badge. The first that a product has wins, whatever the product's own order. */
export const AllowedTypeBonusActionTypes: string[] = [
  'NEWS',
  'PRICE',
  'BAZAAR',
  'UNPACKED',
  'ALMOST_NEW',
  'RYX',
  'FREE_SHIPPING',
  'PREORDER',
  'EXTENDED_WARRANTY',
]

export const getBadgeType = ({ actionTypes }: { actionTypes?: readonly string[] | null }) =>
  findOne(actionTypes ?? EMPTY_ARRAY, AllowedTypeBonusActionTypes)

/** How wide a product of a horizontal row is, so that the last one on screen is cut and invites to scroll. */
export const calculateItemWidth = (screenWidth: number) => {
  const tilesAtOnce = [
    { below: 360, count: 1.75 },
    { below: 420, count: 2.25 },
  ].find(({ below }) => screenWidth < below)
  return (screenWidth - 4 * sizes.screenHorizontalPadding) / (tilesAtOnce?.count ?? 2.5)
}

type OfferFields = {
  saleableTo?: number
  saleableFrom?: number
  /** The product's `timeLimitedOffer`. */
  limitedOffer?: boolean
  actionType?: string
}

type ProductTileContentProps = OfferFields & {
  id: string
  name: string
  uri?: string
  normalPrice: number
  actionPrice?: number
  availability?: string
  pricePerMeasureUnit?: string
  ratingsCount?: number
  averageRatingInPercent?: number
  sellingState?: SellingState
  onPress?: () => void
  /** With it the tile ends with a button for the basket, else with the availability. */
  onAddPress?: () => void
  variant?: ButtonVariant
  addButtonChildren?: ReactNode
  withHeart?: boolean
  bordered?: boolean
  style?: StyleProp<ViewStyle>
  testId?: string
}

const Badge = ({ saleableTo, saleableFrom, limitedOffer, actionType }: OfferFields) => (
  <MemoTypeBonus
    actionType={actionType}
    limitOffer={limitedOffer}
    timeOfferSalableTo={saleableTo}
    timeOfferSalableFrom={saleableFrom}
  />
)

export const MemoProductTileContent = ({
  id,
  name,
  uri,
  normalPrice,
  actionPrice,
  availability,
  pricePerMeasureUnit,
  ratingsCount,
  averageRatingInPercent,
  sellingState,
  onPress,
  onAddPress,
  variant,
  addButtonChildren,
  withHeart,
  bordered,
  style,
  testId,
  ...offer
}: ProductTileContentProps) => (
  <TileCard
    name={name}
    uri={uri}
    onPress={onPress}
    bordered={bordered}
    style={style}
    testID={testId}
    stars={<MemoRatingStars count={ratingsCount} totalPercent={averageRatingInPercent} />}
    badge={<Badge {...offer} />}
    controls={
      <>
        {onAddPress && (
          <MemoContentWithAdding onAddPress={onAddPress} variant={variant}>
            {addButtonChildren}
          </MemoContentWithAdding>
        )}
        {withHeart && <MemoProductHeartIcon id={id} />}
      </>
    }
  >
    <MemoPrice normalPrice={normalPrice} actionPrice={actionPrice} sellingState={sellingState} />
    {!onAddPress && <MemoContentNoAdding pricePerMeasureUnit={pricePerMeasureUnit} availability={availability} />}
  </TileCard>
)

type PurchaseWithPointsTileProps = OfferFields & {
  name: string
  uri?: string
  /** The part paid in money. */
  price: number
  normalPrice: number
  /** The part paid in loyalty points. */
  bonusPoints: number
  availability?: string
  ratingsCount?: number
  averageRatingInPercent?: number
  isInRyxClub?: boolean
  onPress?: () => void
}

/** The tile of a product that the customer may pay partly with loyalty points. */
export const PurchaseWithPointsTile = ({
  name,
  uri,
  price,
  normalPrice,
  bonusPoints,
  availability,
  ratingsCount,
  averageRatingInPercent,
  isInRyxClub = false,
  onPress,
  ...offer
}: PurchaseWithPointsTileProps) => {
  const table = useColors()
  const shown = getShownPrices({ normalPrice, price })

  return (
    <TileCard
      name={name}
      uri={uri}
      onPress={onPress}
      bordered
      // The large picture leaves no room for the points in a tile of the usual height.
      style={isInRyxClub ? styles.tile : styles.highTile}
      hasLargePicture={!isInRyxClub}
      stars={!!ratingsCount && <RatingStars totalRatings={ratingsCount} totalPercent={averageRatingInPercent} />}
      badge={<Badge {...offer} />}
    >
      <PlainView style={isInRyxClub && styles.reversed}>
        <Typography h3 bold center color={isInRyxClub ? table['text-productTile-actionPrice'] : table['text-tertiary']}>
          {shown.price}
        </Typography>
        {!!shown.oldPrice && (
          <Typography
            size={isInRyxClub ? 12 : 15}
            center
            style={styles.struck}
            aria-label={sayOldPrice(shown.oldPrice)}
          >
            {shown.oldPrice}
          </Typography>
        )}
      </PlainView>
      <Typography caption medium center marginTop={2} color={colors.orange}>
        +{bonusPoints} bodů
      </Typography>
      <MemoContentNoAdding availability={availability} />
    </TileCard>
  )
}

type ProductTileContainerProps = Pick<
  ProductTileContentProps,
  'onPress' | 'style' | 'testId' | 'variant' | 'bordered' | 'withHeart' | 'onAddPress' | 'addButtonChildren'
> & {
  product: ProductListItem
  /** The place in a list of two columns. The list gives each column half of its width. */
  index?: number
  /** Whether the tile stands in a horizontal row. */
  inCarousel?: boolean
}

const getOffer = (product: ProductListItem): OfferFields => ({
  saleableTo: product.saleableTo,
  saleableFrom: product.saleableFrom,
  limitedOffer: product.timeLimitedOffer,
  actionType: getBadgeType(product),
})

const OrdinaryTile = ({ product, style, ...props }: ProductTileContainerProps) => (
  <MemoProductTileContent
    {...props}
    {...getOffer(product)}
    id={product.id}
    name={product.name}
    uri={product.thumbUrl}
    normalPrice={product.normalPrice}
    actionPrice={product.actionPrice}
    availability={product.availability}
    pricePerMeasureUnit={product.pricePerMeasureUnit}
    ratingsCount={product.ratingsCount}
    averageRatingInPercent={product.averageRatingInPercent}
    sellingState={product.sellingState}
    style={[style, styles.tile]}
  />
)

const TileForPointsOrMoney = ({
  price,
  bonusPoints,
  ...props
}: ProductTileContainerProps & Pick<PurchaseWithPointsTileProps, 'price' | 'bonusPoints'>) => {
  const customer = useSharedData(CACHED_API.USER, useIsLoggedIn())
  const { product, onPress } = props

  return customer?.canSpendPoints ? (
    <PurchaseWithPointsTile
      {...getOffer(product)}
      name={product.name}
      uri={product.thumbUrl}
      price={price}
      normalPrice={product.normalPrice}
      bonusPoints={bonusPoints}
      isInRyxClub
      availability={product.availability}
      ratingsCount={product.ratingsCount}
      averageRatingInPercent={product.averageRatingInPercent}
      onPress={onPress}
    />
  ) : (
    <OrdinaryTile {...props} />
  )
}

/** One product of a grid or of a horizontal row. */
export const MemoProductTileContainer = ({ index = 0, inCarousel, ...props }: ProductTileContainerProps) => {
  const openProduct = useOpenProduct()
  const { priceWithPoints } = props.product.priceInfo
  const tile = { ...props, onPress: props.onPress ?? (() => openProduct(props.product)) }
  const gridSlot = index % 2 === 0 ? styles.leftSlot : styles.rightSlot

  const content = hasPoints(priceWithPoints) ? (
    // Only a tile with a price for points has to know whether the customer can spend any.
    <TileForPointsOrMoney
      {...tile}
      price={priceWithPoints.priceInMoneyInclVat}
      bonusPoints={priceWithPoints.priceInPoints}
    />
  ) : (
    <OrdinaryTile {...tile} />
  )

  return inCarousel ? (
    <CarouselSlot>{content}</CarouselSlot>
  ) : (
    <PlainView style={[styles.slot, gridSlot]}>{content}</PlainView>
  )
}

const CarouselSlot = ({ children }: PropsWithChildren) => (
  <PlainView style={[styles.slot, styles.carouselSlot, { width: calculateItemWidth(useFrame().width + 80) }]}>
    {children}
  </PlainView>
)

const styles = StyleSheet.create({
  slot: { paddingBottom: gap.gap12 },
  leftSlot: { paddingRight: 6 },
  rightSlot: { paddingLeft: 6 },
  carouselSlot: { paddingRight: gap.gap8 },
  tile: { width: '100%', height: 270 },
  highTile: { width: '100%', height: 290 },
  reversed: { flexDirection: 'column-reverse' },
  struck: { textDecorationLine: 'line-through' },
})
