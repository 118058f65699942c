import { StyleSheet, View } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { Pressable } from '@/components/buttons/Pressable'
import { Typography } from '@/components/texts/Typography'
import { BasketPayAndPlaceItem, ItemContainer } from '@/screens/basket/cart/BasketPayAndPlaceItem'
import { getPriceAdvanced } from '@/shop/product/price'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

type PurchaseWithPointsBasketProductsProps = {
  productData: Pick<ProductListItem, 'id' | 'name' | 'thumbUrl'>
  normalPrice: number
  onPress: () => void
  bonusProduct: string
  bonusProductCount: number
  bonusProductPrice: number
  bonusProductTotalPrice: number
}

/** One product of the basket with what the customer gets for points. */
export const PurchaseWithPointsBasketProducts = ({
  productData,
  normalPrice,
  onPress,
  bonusProduct,
  bonusProductCount,
  bonusProductPrice,
  bonusProductTotalPrice,
}: PurchaseWithPointsBasketProductsProps) => {
  const themeColors = useColors()

  return (
    <View style={styles.basket}>
      <Typography semibold>Váš košík</Typography>
      <ItemContainer>
        <Pressable role="link" onPress={onPress}>
          <BasketPayAndPlaceItem
            imageUri={productData.thumbUrl}
            title={productData.name}
            titleColor={themeColors['text-secondary']}
            betterPrice={normalPrice}
          />
        </Pressable>
        <View
          style={[
            styles.bonus,
            { borderColor: themeColors['border-yellowbox'], backgroundColor: themeColors['yellowbox-background'] },
          ]}
        >
          <Typography caption color={themeColors['text-sextary']} style={styles.bonusName}>
            <Typography caption>{`${bonusProductCount}× `}</Typography>
            {`${bonusProduct} v hodnotě ${getPriceAdvanced({ price: bonusProductPrice })}`}
          </Typography>
          <Typography caption>{getPriceAdvanced({ price: bonusProductTotalPrice })}</Typography>
        </View>
      </ItemContainer>
    </View>
  )
}

const styles = StyleSheet.create({
  basket: { width: 351, maxWidth: '100%' },
  bonus: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, padding: gap.gap8, marginTop: gap.gap8 },
  bonusName: { flex: 1, marginRight: gap.gap8 },
})
