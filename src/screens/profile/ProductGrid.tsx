import type { ReactElement, Ref } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { MemoProductTileContainer } from '@/shop/product/ProductTile'
import { sizes } from '@/theme/tokens'

type ProductGridProps = { products: ProductListItem[]; footer?: ReactElement; ref?: Ref<FlatList<ProductListItem>> }

/** The products of a page of the customer's own, in two columns. */
export const ProductGrid = ({ products, footer, ref }: ProductGridProps) => (
  <FlatList
    ref={ref}
    data={products}
    numColumns={2}
    keyExtractor={({ id }) => id}
    renderItem={({ item, index }) => (
      <View style={styles.cell}>
        <MemoProductTileContainer product={item} index={index} bordered />
      </View>
    )}
    ListFooterComponent={footer}
    contentContainerStyle={styles.grid}
  />
)

const styles = StyleSheet.create({ grid: { padding: sizes.screenHorizontalPadding }, cell: { width: '50%' } })
