import { StyleSheet, View } from 'react-native'
import { useSafeAreaFrame } from 'react-native-safe-area-context'
import { SkeletonBlock } from '@/components/pictures/SkeletonBlock'
import { ProductItemSkeletonShape } from '@/shop/product/ProductItemSkeletonShape'
import { useCategorySortTileVariant } from '@/state/catalogue/categoryHooks'
import { gap, sizes } from '@/theme/tokens'

const TOPS = [0, 256]

/** Stands for the first products while they are on their way, in the layout that they will have. */
export const ProductsSearchSkeleton = () => {
  const { width } = useSafeAreaFrame()
  const isGrid = useCategorySortTileVariant() === 'TWO_VERTICAL'
  return (
    <View style={styles.products} testID="testIDProductsSearchSkeleton">
      {isGrid
        ? TOPS.flatMap((top) =>
            [0, width / 2 - 11].map((left) => (
              <ProductItemSkeletonShape key={`${left}-${top}`} x={left} y={top} width={width / 2 - 20} />
            )),
          )
        : ['1', '2', '3', '4'].map((row) => <SkeletonRow key={row} />)}
    </View>
  )
}

const SkeletonRow = () => (
  <View style={styles.row}>
    <SkeletonBlock style={styles.picture} />
    <View style={styles.texts}>
      <SkeletonBlock style={styles.text} />
      <SkeletonBlock style={[styles.text, styles.shortText]} />
      <SkeletonBlock style={[styles.text, styles.price]} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  products: { height: 588, marginHorizontal: sizes.screenHorizontalPadding },
  row: { flexDirection: 'row', gap: gap.gap12, height: 147, paddingTop: gap.gap12 },
  picture: { width: 94, height: 94, borderRadius: 8 },
  texts: { flex: 1, gap: gap.gap8 },
  text: { height: 15, borderRadius: 8 },
  shortText: { width: '60%' },
  price: { width: '30%' },
})
