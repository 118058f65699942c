import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { getProducts } from './getProducts'
import { ProductRow } from './ProductRow'
import { useOpenNextProduct } from './useOpenProduct'

type LastVisitedProductsProps = {
  items: ProductListItem[]
  carouselStyle?: StyleProp<ViewStyle>
  titleGapLeft?: boolean
  isTitleVisible?: boolean
  titleStyle?: StyleProp<TextStyle>
}

export const MemoLastVisitedProducts = ({
  items,
  carouselStyle,
  titleGapLeft,
  isTitleVisible = true,
  titleStyle,
}: LastVisitedProductsProps) => {
  const openProduct = useOpenNextProduct()

  return (
    // One child for its parent, whose gap between sections would otherwise part the title from the row.
    <View>
      {isTitleVisible && (
        <Typography bold role="heading" style={[titleGapLeft && styles.gapLeft, titleStyle]}>
          Naposledy navštívené produkty
        </Typography>
      )}
      <ProductRow products={getProducts(items)} onProductPress={openProduct} style={[styles.carousel, carouselStyle]} />
    </View>
  )
}

const styles = StyleSheet.create({
  gapLeft: { marginLeft: gap.gap12 },
  carousel: { paddingTop: gap.gap16, paddingBottom: gap.gap12 },
})
