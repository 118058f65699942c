import { useNavigation } from '@react-navigation/native'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { gap } from '@/theme/tokens'
import { getProducts } from './getProducts'
import { ProductRow } from './ProductRow'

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
  const navigation = useNavigation<ScreenProps<'RootProductDetail'>['navigation']>()

  const openDetail = ({ id, name }: ProductListItem) => {
    // A second press would open the page twice.
    if (navigation.isFocused()) {
      navigation.push('RootProductDetail', { item: { id, name } })
    }
  }

  return (
    // One child for its parent, whose gap between sections would otherwise part the title from the row.
    <View>
      {isTitleVisible && (
        <Typography bold role="heading" style={[titleGapLeft && styles.gapLeft, titleStyle]}>
          Naposledy navštívené produkty
        </Typography>
      )}
      <ProductRow products={getProducts(items)} onProductPress={openDetail} style={[styles.carousel, carouselStyle]} />
    </View>
  )
}

const styles = StyleSheet.create({
  gapLeft: { marginLeft: gap.gap12 },
  carousel: { paddingTop: gap.gap16, paddingBottom: gap.gap12 },
})
