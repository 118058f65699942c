import type { ComponentProps } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { Button } from '@/components/buttons/Button'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { ProductPrice } from '@/shop/product/ProductPrice'
import { gap, sizes } from '@/theme/tokens'
import { ProductCarousel } from './ProductCarousel'

type PreBasketHeaderProps = Omit<ScreenProps<'PreBasketPage'>['route']['params'], 'id' | 'groups'> & {
  onGoToBasketPress: () => void
}

type PreBasketProps = PreBasketHeaderProps &
  Pick<ComponentProps<typeof ProductCarousel>, 'addedProductsIds' | 'onAddProduct' | 'onProductPress'> & {
    recommendedGroupsData: { name: string; products: ProductListItem[] }[]
  }

/** Confirms what has just been put into the basket, and offers what goes with it. */
export const MemoPreBasket = ({
  recommendedGroupsData,
  addedProductsIds,
  onAddProduct,
  onProductPress,
  ...header
}: PreBasketProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    <Typography header bold role="heading" marginBottom={gap.gap16}>
      Zboží jsme vložili do košíku
    </Typography>
    <MemoPreBasketHeader {...header} />
    {recommendedGroupsData.map(({ name, products }) => (
      <ProductCarousel
        key={name}
        title={name}
        products={products}
        addedProductsIds={addedProductsIds}
        onAddProduct={onAddProduct}
        onProductPress={onProductPress}
        extraScrollSpace={sizes.screenHorizontalPadding}
      />
    ))}
  </ScrollView>
)

const MemoPreBasketHeader = ({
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
