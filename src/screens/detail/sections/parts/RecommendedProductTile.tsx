import { StyleSheet } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { MemoProductTileContent } from '@/shop/product/ProductTile'
import { useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useAddToCartOld } from './useAddToCartOld'

type RecommendedProductTileProps = { product: ProductListItem; width?: number }

/** A product offered beside another one, with a button that puts it into the basket at once. */
export const RecommendedProductTile = ({ product, width = 170 }: RecommendedProductTileProps) => {
  const table = useColors()
  const openProduct = useOpenProduct()
  const { variant, onAddPress } = useAddToCartOld(product)
  const { thumbUrl, timeLimitedOffer } = product

  return (
    <MemoProductTileContent
      {...product}
      uri={thumbUrl}
      limitedOffer={timeLimitedOffer}
      variant={variant}
      onAddPress={onAddPress}
      onPress={() => openProduct(product)}
      style={[styles.tile, { width, borderColor: table['background-secondary'] }]}
    />
  )
}

const styles = StyleSheet.create({
  tile: { borderWidth: 1, marginBottom: gap.gap8, marginRight: gap.gap8 },
})
