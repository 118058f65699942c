import { StyleSheet, View } from 'react-native'
import { Typography } from '@/components/texts/Typography'
import { createLastPieceChecker } from '@/shop/order/moneyInfo'
import { ProductInfo } from '@/shop/order/ProductInfo'
import type { ThankYouParams } from '@/shop/order/ThankYouParams'
import { gap } from '@/theme/tokens'
import { sectionStyles } from './sectionStyles'

type LookingForwardSectionProps = Pick<ThankYouParams, 'cart' | 'price' | 'currencySymbol'>

export const LookingForwardSection = ({ cart = [], price, currencySymbol }: LookingForwardSectionProps) => {
  const isLastPiece = createLastPieceChecker(cart)

  return (
    <View style={sectionStyles.section}>
      <Typography bold role="heading">
        Na co se můžete těšit:
      </Typography>
      {cart.map((item, index) => (
        <ProductInfo
          // biome-ignore lint/suspicious/noArrayIndexKey: the same service can belong to several products
          key={`${item.product.id} ${index}`}
          item={item}
          currencySymbol={currencySymbol}
          moneyInfo={item.moneyInfo}
          isLastPieceOfSingleProduct={isLastPiece(index)}
        />
      ))}
      <PriceLine label="Cena" price={price?.products} />
      <PriceLine label="Doprava" price={price?.transport} />
      <PriceLine label="Celkem" price={price?.final} bold />
    </View>
  )
}

const PriceLine = ({ label, price, bold }: { label: string; price?: string | null; bold?: boolean }) =>
  price ? (
    <View style={styles.price}>
      <Typography bold={bold}>{label}</Typography>
      <Typography bold={bold}>{price}</Typography>
    </View>
  ) : null

const styles = StyleSheet.create({
  price: { flexDirection: 'row', justifyContent: 'space-between', marginTop: gap.gap8 },
})
