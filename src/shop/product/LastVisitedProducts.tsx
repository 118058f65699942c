import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { ProductListItem } from '@/api/records/product'
import { Typography } from '@/components/texts/Typography'
import { gap } from '@/theme/tokens'
import { getProducts } from './getProducts'
import { ProductRow } from './ProductRow'
import { useLastVisitedProducts } from './productData'
import { useOpenProduct } from './useOpenProduct'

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
  const openProduct = useOpenProduct()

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

/** What the signed-in customer looked at before, at the end of a page. */
export const LastVisitedProducts = () => {
  const items = getRecords(useLastVisitedProducts().data?.items)
  return items.length > 0 && <MemoLastVisitedProducts titleGapLeft items={items} carouselStyle={styles.inset} />
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: gap.gap12 },
  gapLeft: { marginLeft: gap.gap12 },
  carousel: { paddingTop: gap.gap16, paddingBottom: gap.gap12 },
})
