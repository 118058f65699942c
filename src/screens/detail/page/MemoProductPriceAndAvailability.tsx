import { useNavigation } from '@react-navigation/native'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { SellingState } from '@/api/records/product'
import type { ProductDetailProduct } from '@/api/records/productDetail'
import { Pressable } from '@/components/buttons/Pressable'
import { IconCircleCheck } from '@/components/icons/icons'
import { useOpenAbove } from '@/components/page/useOpenAbove'
import { Typography } from '@/components/texts/Typography'
import { isFulfilledArray } from '@/core/lists'
import { capitalize } from '@/core/texts'
import { useUserData } from '@/data/userData'
import { getAvailabilityStyle, isAvailabilityShown } from '@/shop/product/availability'
import { getPriceAdvanced, getShownPrices, hasPoints, sayOldPrice } from '@/shop/product/price'
import { useProductsPriceHistory } from '@/shop/product/productData'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useRequestConfiguration } from './configuration'
import { NOT_IN_STOCK } from './ctaButton'
import { ProductPriceLevel } from './ProductPriceLevel'
import type { SectionProps } from './section'
import { useAddToCartWithPointsHelper } from './useAddToCartWithPointsHelper'

const WITHOUT_POINTS_PRIVILEGE = 'ZÁKAZ UTRÁCET VĚRNOSTNÍ BODY'

type ProductProps = { product: ProductDetailProduct }

const PreorderAvailability = ({ product: { sellingState, availability } }: ProductProps) => {
  const table = useColors()
  const isOpen = sellingState === 'PREORDER' || sellingState === 'PREORDER_KNOWN_PRICE'

  return (
    <View style={styles.availability}>
      <Typography h3 color={table[isOpen ? 'text-availability-positive' : 'text-availability-neutral']}>
        Předobjednávka
      </Typography>
      <Typography h3>{capitalize(availability)}</Typography>
    </View>
  )
}

export const MemoProductAvailability = ({ product }: ProductProps) => {
  const { id: productId, sellingState, availability, style, preferredStoreName, preferredStoreAvailability } = product
  const { navigate } = useNavigation()
  const { color } = getAvailabilityStyle(useColors(), style)

  if (!availability) {
    return null
  }
  if (sellingState?.includes('PREORDER')) {
    return <PreorderAvailability product={product} />
  }
  const isInStock = availability !== NOT_IN_STOCK
  const title = capitalize(availability)

  return (
    <Pressable
      role="link"
      disabled={!isInStock}
      onPress={() => productId && navigate('RootProductDetailAvailability', { productId })}
      style={styles.availability}
      testID="testIDProductAvailability"
    >
      {isAvailabilityShown(title) && (
        <Typography h3 color={color} style={styles.dotted}>
          {title}
        </Typography>
      )}
      {isInStock && preferredStoreName && preferredStoreAvailability && (
        <Typography h3 marginTop={gap.gap4}>
          {preferredStoreName}{' '}
          <Typography h3 color={color}>
            {preferredStoreAvailability}
          </Typography>
        </Typography>
      )}
    </Pressable>
  )
}

type FullPriceProps = Pick<
  ProductDetailProduct,
  'priceLevel' | 'normalPrice' | 'actionPrice' | 'pricePerMeasureUnit'
> & { sellingState?: SellingState; containerStyle?: StyleProp<ViewStyle> }

export const MemoProductFullPrice = ({
  priceLevel,
  normalPrice,
  actionPrice = 0,
  sellingState,
  pricePerMeasureUnit,
  containerStyle,
}: FullPriceProps) => {
  const { price, oldPrice } = getShownPrices({ normalPrice, actionPrice, sellingState })
  const saving = normalPrice - actionPrice

  return (
    <View style={containerStyle}>
      {!!oldPrice && (
        <View style={styles.row}>
          {saving > 1 && (
            <Typography bold red marginRight={gap.gap8}>
              Ušetříte {getPriceAdvanced({ price: saving })}
            </Typography>
          )}
          <Typography bold style={styles.struck} aria-label={sayOldPrice(oldPrice)}>
            {oldPrice}
          </Typography>
        </View>
      )}
      <View style={styles.row}>
        {!!price && (
          <Typography bold size={27} marginRight={gap.gap8}>
            {price}
          </Typography>
        )}
        <Typography>{pricePerMeasureUnit}</Typography>
      </View>
      <ProductPriceLevel priceLevel={priceLevel} />
    </View>
  )
}

export const ProductHistoryPrice = ({ productId, name }: { productId: string; name: string }) => {
  const openAbove = useOpenAbove()
  const table = useColors()
  const { data } = useProductsPriceHistory(productId)

  return isFulfilledArray(data?.allTimeDataList) || isFulfilledArray(data?.lastMonthDataList) ? (
    <Pressable
      role="link"
      hitSlop={10}
      onPress={() => openAbove('RootProductPriceHistory', { productId, productName: name })}
      style={styles.row}
      testID="testIDProductHistoryPrice"
    >
      <IconCircleCheck size={17} color={table['icon-success']} />
      <Typography caption bold marginLeft={gap.gap4} color={table['text-secondary']}>
        Transparentní historie ceny
      </Typography>
    </Pressable>
  ) : null
}

type PurchaseWithPointsProps = { onPress: () => void; priceInPoints: number; priceInMoneyInclVat: number }

export const PurchaseWithPoints = ({ onPress, priceInPoints, priceInMoneyInclVat }: PurchaseWithPointsProps) => {
  const table = useColors()
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={[
        styles.points,
        { backgroundColor: table['background-badge-quaternary'], borderColor: table['border-badge-secondary'] },
      ]}
      testID="testIDPurchaseWithPoints"
    >
      <Typography caption color={table['text-secondary']} style={styles.pointsText}>
        Koupit levněji za RYX body
        <Typography caption color={table['text-points']}>
          {' '}
          -{priceInPoints}b
        </Typography>
      </Typography>
      <Typography caption semibold red>
        {getPriceAdvanced({ price: priceInMoneyInclVat })}
      </Typography>
    </Pressable>
  )
}

type PointsOfferProps = ProductProps & { purchaseWithPoints: () => void }

const PointsOffer = ({ product, purchaseWithPoints }: PointsOfferProps) => {
  const { data: customer } = useUserData()
  const points = product.priceInfo?.priceWithPoints

  return getRecords(customer?.privileges).includes(WITHOUT_POINTS_PRIVILEGE) || !hasPoints(points) ? null : (
    <PurchaseWithPoints
      onPress={purchaseWithPoints}
      priceInPoints={points.priceInPoints}
      priceInMoneyInclVat={points.priceInMoneyInclVat}
    />
  )
}

export const ProductPriceAndAvailability = ({ product, purchaseWithPoints }: PointsOfferProps) => {
  const table = useColors()
  const { isRequested } = useRequestConfiguration()

  return (
    <View
      style={[styles.frame, { backgroundColor: table['background-fullPrice'], borderColor: table['border-fullPrice'] }]}
    >
      {isRequested ? (
        <Typography semibold h3 color={table['text-availability-neutral2']}>
          Na objednávku
        </Typography>
      ) : (
        <>
          <MemoProductAvailability product={product} />
          <MemoProductFullPrice
            priceLevel={product.priceLevel}
            normalPrice={product.normalPrice}
            actionPrice={product.actionPrice}
            sellingState={product.sellingState}
            pricePerMeasureUnit={product.pricePerMeasureUnit}
            containerStyle={styles.price}
          />
          <ProductHistoryPrice productId={product.id} name={product.name} />
          <PointsOffer product={product} purchaseWithPoints={purchaseWithPoints} />
        </>
      )}
    </View>
  )
}

export const MemoProductPriceAndAvailability = ({ detail }: SectionProps) => (
  <ProductPriceAndAvailability product={detail.product} {...useAddToCartWithPointsHelper(detail)} />
)

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: border.radiusLarge, marginBottom: gap.gap8, padding: gap.gap16 },
  availability: { alignSelf: 'flex-start', marginBottom: gap.gap16 },
  dotted: { textDecorationLine: 'underline', textDecorationStyle: 'dotted' },
  price: { marginBottom: gap.gap16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  struck: { textDecorationLine: 'line-through' },
  points: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: border.radiusMedium,
    marginTop: gap.gap20,
    marginBottom: gap.gap8,
    padding: gap.gap12,
  },
  pointsText: { flex: 1 },
})
