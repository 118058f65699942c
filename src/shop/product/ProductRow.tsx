import { useDeferredValue } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { MemoProductTileContainer } from './ProductTile'

type ProductRowProps = {
  /** Passed through `getProducts`. */
  products: ProductListItem[]
  /** Opens the product's page if it is not given. */
  onProductPress?: (product: ProductListItem) => void
  style?: StyleProp<ViewStyle>
}

/** Products to swipe through. The tiles on screen are drawn at once, the others one by one as the customer comes near. */
export const ProductRow = ({ products, onProductPress, style }: ProductRowProps) => {
  // It is drawn in small steps: a finger that moves the page must not wait for a whole row.
  const isDrawn = useDeferredValue(true, false)

  return (
    <View style={styles.place}>
      {isDrawn && (
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          initialNumToRender={3}
          maxToRenderPerBatch={1}
          onEndReachedThreshold={1}
          // While another page covers the row, a browser gives it no size, and the list would begin anew.
          disableVirtualization
          data={products}
          keyExtractor={({ id }) => id}
          contentContainerStyle={style}
          renderItem={({ item }) => (
            <MemoProductTileContainer
              product={item}
              bordered
              inCarousel
              onPress={onProductPress && (() => onProductPress(item))}
              testId="testIDProductTile"
            />
          )}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // As high as the tiles.
  place: { minHeight: 282 },
})
