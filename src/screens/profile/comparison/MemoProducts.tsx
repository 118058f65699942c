import { StyleSheet } from 'react-native'
import { useAddToCart } from '@/shop/cart/useAddToCart'
import { useCompareRemoveProduct } from '@/shop/comparison/comparison'
import { useColors } from '@/theme/useColors'
import type { CompareColumnProduct } from './compareColumns'
import { TILE_MARGIN } from './compareSizes'
import { ProductTileComparison } from './ProductTileComparison'

type MemoProductsProps = { product: CompareColumnProduct; openProduct: (product: CompareColumnProduct) => void }

/** The head of a column. */
export const MemoProducts = ({ product, openProduct }: MemoProductsProps) => {
  const { id, normalPrice } = product
  const { remove } = useCompareRemoveProduct()
  const { onAddPress, variant } = useAddToCart(id, normalPrice)

  return (
    <ProductTileComparison
      product={product}
      onPress={() => openProduct(product)}
      remove={() => void remove(id)}
      onAddPress={() => void onAddPress()}
      variant={variant}
      style={[styles.frame, { borderColor: useColors()['compare-line'] }]}
    />
  )
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    marginBottom: TILE_MARGIN,
    borderRightWidth: 1,
  },
})
