import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/components/buttons/Pressable'
import { YellowBox } from '@/components/notices/boxes'
import { Typography } from '@/components/texts/Typography'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { hasProductPage, useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getMoneyInfoFromCartItem, type MoneyInfo, type ProductInfoItem } from './moneyInfo'

type ProductInfoProps = {
  item: ProductInfoItem
  canceled?: boolean
  currencySymbol?: string
  /** Without it the prices are those of the product. */
  moneyInfo?: MoneyInfo
  /** The row ends a product with its parts and services. */
  isLastPieceOfSingleProduct?: boolean
}

/** One row of an order. What belongs to another product is a mere line under it. */
export const ProductInfo = ({
  item,
  canceled = false,
  currencySymbol,
  moneyInfo = getMoneyInfoFromCartItem(item, currencySymbol),
  isLastPieceOfSingleProduct = true,
}: ProductInfoProps) => {
  const openProduct = useOpenProduct()
  const themeColors = useColors()
  const { product, stockItemAssemblyId } = item
  const { quantity, unitPrice, fullPrice } = moneyInfo
  const isLink = hasProductPage(product)

  if (stockItemAssemblyId && stockItemAssemblyId !== product.id) {
    return (
      <ProductInfoLittle item={item} moneyInfo={moneyInfo} isLastPieceOfSingleProduct={isLastPieceOfSingleProduct} />
    )
  }
  return (
    <>
      <Pressable
        role={isLink ? 'link' : undefined}
        disabled={!isLink}
        onPress={() => openProduct(product)}
        style={[styles.row, canceled && styles.canceled]}
      >
        <ProductPicture uri={product.thumbUrl} width={70} height={70} />
        <View style={styles.texts}>
          <Typography link={isLink} testID="testIDOrderDetailProductName">
            {product.name}
          </Typography>
          <Typography small color={themeColors['text-quinary']}>
            {product.productCode}
          </Typography>
          <View style={styles.prices}>
            <Typography small>{`${quantity} ks`}</Typography>
            <Typography small>{unitPrice && `${unitPrice}/ks`}</Typography>
            <Typography small bold>
              {fullPrice}
            </Typography>
          </View>
        </View>
      </Pressable>
      <PossibleBorderLine isLast={isLastPieceOfSingleProduct} />
    </>
  )
}

type ProductInfoLittleProps = { item: ProductInfoItem; moneyInfo: MoneyInfo; isLastPieceOfSingleProduct: boolean }

const ProductInfoLittle = ({
  item: { product, count },
  moneyInfo,
  isLastPieceOfSingleProduct,
}: ProductInfoLittleProps) => (
  <>
    <YellowBox
      leftText={count > 1 ? `${count}× ${product.name}` : product.name}
      rightText={count > 0 ? moneyInfo.fullPriceForFreePossible : ''}
      style={[styles.part, count === 0 && styles.removed]}
    />
    <PossibleBorderLine isLast={isLastPieceOfSingleProduct} hasTopSpace />
  </>
)

const PossibleBorderLine = ({ isLast, hasTopSpace }: { isLast: boolean; hasTopSpace?: boolean }) => {
  const themeColors = useColors()
  return isLast ? (
    <View style={[styles.line, hasTopSpace && styles.spaced, { borderColor: themeColors['border-productTile'] }]} />
  ) : null
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: gap.gap8 },
  canceled: { opacity: 0.4 },
  part: { marginTop: gap.gap4 },
  removed: { opacity: 0.5 },
  texts: { flex: 1, marginLeft: gap.gap12 },
  prices: { flexDirection: 'row', justifyContent: 'space-between', marginTop: gap.gap4 },
  line: { borderBottomWidth: 1 },
  spaced: { marginTop: gap.gap12, marginBottom: gap.gap4 },
})
