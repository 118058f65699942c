import { StyleSheet, View } from 'react-native'
import { useSafeAreaFrame } from 'react-native-safe-area-context'
import { ProductItemSkeletonShape } from '@/shop/product/ProductItemSkeletonShape'
import { sizes } from '@/theme/tokens'

const TOPS = [0, 256]

/** Stands for the first products while they are on their way. */
export const ProductsSearchSkeleton = () => {
  const { width } = useSafeAreaFrame()
  return (
    <View style={styles.tiles} testID="testIDProductsSearchSkeleton">
      {TOPS.flatMap((top) =>
        [0, width / 2 - 11].map((left) => (
          <ProductItemSkeletonShape key={`${left}-${top}`} x={left} y={top} width={width / 2 - 20} />
        )),
      )}
    </View>
  )
}

const styles = StyleSheet.create({ tiles: { height: 588, marginHorizontal: sizes.screenHorizontalPadding } })
