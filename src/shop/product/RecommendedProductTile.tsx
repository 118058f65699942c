import { useNavigation } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import type { ScreenProps } from '@/navigation/routes'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { MemoProductTileContent } from './ProductTile'
import { useAddToCartOld } from './useAddToCartOld'

type RecommendedProductTileProps = { product: ProductListItem; width?: number }

/** A product offered beside another one, with a button that puts it into the basket at once. */
export const RecommendedProductTile = ({ product, width = 170 }: RecommendedProductTileProps) => {
  const table = useColors()
  const navigation = useNavigation<ScreenProps<'RootProductDetail'>['navigation']>()
  const { variant, onAddPress } = useAddToCartOld(product)
  const { id, name, thumbUrl, timeLimitedOffer } = product

  return (
    <MemoProductTileContent
      {...product}
      uri={thumbUrl}
      limitedOffer={timeLimitedOffer}
      variant={variant}
      onAddPress={onAddPress}
      // A second press would open the page twice.
      onPress={() => navigation.isFocused() && navigation.push('RootProductDetail', { item: { id, name, thumbUrl } })}
      style={[styles.tile, { width, borderColor: table['background-secondary'] }]}
    />
  )
}

const styles = StyleSheet.create({
  tile: { borderWidth: 1, marginBottom: gap.gap8, marginRight: gap.gap8 },
})
