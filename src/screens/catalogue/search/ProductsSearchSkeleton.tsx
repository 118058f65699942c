import { View } from 'react-native'
import { useSafeAreaFrame } from 'react-native-safe-area-context'
import { ProductItemSkeletonShape } from '@/shop/product/ProductItemSkeletonShape'

const TOPS = [0, 256]

/** Stands for the first products while they are on their way. */
export const ProductsSearchSkeleton = () => {
  const { width } = useSafeAreaFrame()
  return (
    <View style={{ width, height: 588 }} testID="testIDProductsSearchSkeleton">
      {TOPS.flatMap((top) =>
        [0, width / 2 - 11].map((left) => (
          <ProductItemSkeletonShape key={`${left}-${top}`} x={left} y={top} width={width / 2 - 20} />
        )),
      )}
    </View>
  )
}
