import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { useCartIncrementProductPlusIds } from '@/shop/cart/useCartChanges'
import { ProductCarousel } from '@/shop/product/ProductCarousel'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { ProductPrice } from '@/shop/product/ProductPrice'
import { useRelatedProductsDataInfinite } from '@/shop/product/productData'
import { useOpenNextProduct } from '@/shop/product/useOpenProduct'
import { gap, sizes } from '@/theme/tokens'
import { getCarousels } from './getCarousels'

/** Confirms what has just been put into the basket, and offers what goes with it. */
export const PreBasketPage = ({ route, navigation }: ScreenProps<'PreBasketPage'>) => {
  const { id, groups } = route.params
  const { data: answers } = useRelatedProductsDataInfinite(id, groups)
  const { increment, ids } = useCartIncrementProductPlusIds()

  const openProduct = useOpenNextProduct()

  return (
    <Template fullscreen scrollable={false}>
      <ScrollView contentContainerStyle={styles.page}>
        <Typography header bold role="heading" marginBottom={gap.gap16}>
          Zboží jsme vložili do košíku
        </Typography>
        <PreBasketHeader {...route.params} onGoToBasketPress={() => navigation.replace('RootBasket')} />
        {getCarousels(groups, answers).map(({ name, products }) => (
          <ProductCarousel
            key={name}
            title={name}
            products={products}
            addedProductsIds={ids}
            onAddProduct={(productId) => increment(productId)}
            onProductPress={openProduct}
            extraScrollSpace={sizes.screenHorizontalPadding}
          />
        ))}
      </ScrollView>
    </Template>
  )
}

type PreBasketHeaderProps = ScreenProps<'PreBasketPage'>['route']['params'] & { onGoToBasketPress: () => void }

const PreBasketHeader = ({
  uri,
  name,
  normalPrice,
  actionPrice,
  extraPriceDiff,
  priceWithPoints,
  showPriceWithPoints,
  onGoToBasketPress,
}: PreBasketHeaderProps) => (
  <View style={styles.header}>
    <View style={styles.product}>
      <ProductPicture uri={uri} width={123} height={87} />
      <View style={styles.texts}>
        <Typography marginBottom={gap.gap8}>{name}</Typography>
        <ProductPrice
          horizontal
          normalPrice={normalPrice}
          actionPrice={actionPrice}
          extraPriceDiff={extraPriceDiff}
          priceWithPoints={priceWithPoints}
          showPriceWithPoints={showPriceWithPoints}
        />
      </View>
    </View>
    <Button onPress={onGoToBasketPress} testID="testIDPreBasketGoToBasketButton">
      Přejít do košíku
    </Button>
  </View>
)

const styles = StyleSheet.create({
  page: { padding: sizes.screenHorizontalPadding },
  header: { marginBottom: gap.gap24 },
  product: { flexDirection: 'row', alignItems: 'center', marginBottom: gap.gap16 },
  texts: { flex: 1, marginLeft: gap.gap12 },
})
