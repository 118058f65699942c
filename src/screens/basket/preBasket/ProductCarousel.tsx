import { FlatList, StyleSheet, View } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { Typography } from '@/components/texts/Typography'
import { EMPTY_ARRAY } from '@/core/lists'
import { useSingleRun } from '@/core/useSingleRun'
import { useFrame } from '@/platform/frame/frame'
import { getAddButtonVariant } from '@/shop/cart/useAddToCart'
import { getProducts } from '@/shop/product/getProducts'
import { calculateItemWidth, getBadgeType, MemoProductTileContent } from '@/shop/product/ProductTile'
import { gap } from '@/theme/tokens'

type ProductCarouselProps = {
  title: string
  products: ProductListItem[]
  onAddProduct: (productId: string) => Promise<unknown>
  onProductPress: (product: ProductListItem) => void
  /** The products that are in the basket already. */
  addedProductsIds?: readonly string[]
  /** How far the row reaches past its parent on either side, so that it scrolls to the edges of the screen. */
  extraScrollSpace?: number
}

export const ProductCarousel = ({
  title,
  products,
  onAddProduct,
  onProductPress,
  addedProductsIds,
  extraScrollSpace = 0,
}: ProductCarouselProps) => {
  const width = calculateItemWidth(useFrame().width)
  return (
    <View style={styles.carousel}>
      <Typography h3 bold marginBottom={gap.gap12} role="heading">
        {title}
      </Typography>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        initialNumToRender={2}
        data={getProducts(products)}
        keyExtractor={({ id }) => id}
        style={{ marginHorizontal: -extraScrollSpace }}
        contentContainerStyle={{ paddingHorizontal: extraScrollSpace }}
        renderItem={({ item }) => (
          <ProductCarouselItem
            product={item}
            addedProductsIds={addedProductsIds}
            onAddProduct={onAddProduct}
            onProductPress={() => onProductPress(item)}
            width={width}
          />
        )}
      />
    </View>
  )
}

type ProductCarouselItemProps = Pick<ProductCarouselProps, 'addedProductsIds' | 'onAddProduct'> & {
  product: ProductListItem
  onProductPress: () => void
  width?: number
}

export const ProductCarouselItem = ({
  product,
  addedProductsIds = EMPTY_ARRAY,
  onAddProduct,
  onProductPress,
  width = 170,
}: ProductCarouselItemProps) => {
  const { run: add, isRunning } = useSingleRun(onAddProduct)

  return (
    <MemoProductTileContent
      {...product}
      bordered
      uri={product.thumbUrl}
      limitedOffer={product.timeLimitedOffer}
      actionType={getBadgeType(product)}
      variant={getAddButtonVariant(isRunning, addedProductsIds.includes(product.id))}
      onPress={onProductPress}
      onAddPress={() => add(product.id)}
      style={[styles.item, { width }]}
    />
  )
}

const styles = StyleSheet.create({
  carousel: { marginBottom: gap.gap16 },
  item: { marginRight: gap.gap8 },
})
