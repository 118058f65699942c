import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list'
import { type ReactElement, type Ref, useDeferredValue } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProductListItem } from '@/api/records/product'
import { PagerFooter } from '@/components/lists/Pager'
import { Error as ErrorPage } from '@/components/page/pageErrors'
import { MovingView } from '@/platform/motion/motion'
import { DRAW_DISTANCE, PlainCell, PlainView } from '@/platform/views/plain'
import { RestWhenCovered } from '@/platform/views/RestWhenCovered'
import { getProducts } from '@/shop/product/getProducts'
import { InlineProductTile } from '@/shop/product/InlineProductTile'
import { MemoProductTileContainer } from '@/shop/product/ProductTile'
import { useCategorySortTileVariant } from '@/state/catalogue/categoryHooks'
import { gap, sizes } from '@/theme/tokens'
import type { ProductList } from './categoryProducts'

type ProductListViewProps = Omit<FlashListProps<ProductListItem>, 'data' | 'renderItem' | 'numColumns'> & {
  ref: Ref<FlashListRef<ProductListItem>>
  list: ProductList
  /** Shown when the list was read and is empty. */
  empty: ReactElement
  onPageChange: (page: number) => void
  loadMoreCount?: number
  /** The list is drawn, but still hidden behind a loading page. */
  isCovered?: boolean
  /** Stands below the pager. */
  end?: ReactElement | false
}

/** Products as rows or as a grid, as the customer likes them, with the ways to see more of them. */
export const ProductListView = ({
  ref,
  list,
  empty,
  onPageChange,
  loadMoreCount,
  end,
  isCovered = false,
  ...props
}: ProductListViewProps) => {
  const isGrid = useCategorySortTileVariant() === 'TWO_VERTICAL'
  // Rows below the screen are drawn later, so that the first ones appear sooner.
  const isWhole = useDeferredValue(!isCovered, false)
  const { items, pager, failure, isLagging, isLoadingMore, loadMore, read } = list

  return (
    <MovingView motion="dim" style={[styles.list, isLagging && styles.outdated]} aria-busy={isLagging}>
      <RestWhenCovered>
        <FlashList
          {...props}
          // With the same key, a row would keep the height that it had in the grid.
          key={isGrid ? 'grid' : 'rows'}
          ref={ref}
          data={getProducts(items)}
          drawDistance={isWhole ? DRAW_DISTANCE : 0}
          numColumns={isGrid ? 2 : 1}
          CellRendererComponent={PlainCell}
          renderItem={isGrid ? renderBasicProductTile : renderInlineProductTile}
          ListEmptyComponent={
            failure ? (
              <View style={styles.failure}>
                <ErrorPage errors={[failure]} onButtonPress={() => read.mutate()} />
              </View>
            ) : (
              empty
            )
          }
          ListFooterComponent={
            isWhole ? (
              <>
                <PagerFooter
                  pager={pager}
                  onPageChange={onPageChange}
                  onLoadMore={loadMore}
                  isLoadingMore={isLoadingMore}
                  loadMoreCount={loadMoreCount}
                  style={styles.pager}
                  emptyStyle={styles.noPager}
                />
                {end}
              </>
            ) : null
          }
        />
      </RestWhenCovered>
    </MovingView>
  )
}

type RowProps = { item: ProductListItem; index: number }

const renderInlineProductTile = ({ item }: RowProps) => (
  <PlainView style={styles.row}>
    <InlineProductTile {...item} uri={item.thumbUrl} testID="testIDProductTileContainer" />
  </PlainView>
)

const renderBasicProductTile = ({ item, index }: RowProps) => (
  <PlainView style={index % 2 === 0 ? styles.leftCell : styles.rightCell}>
    <MemoProductTileContainer product={item} index={index} bordered testId="testIDProductTileContainer" />
  </PlainView>
)

const styles = StyleSheet.create({
  list: { flex: 1, opacity: 1 },
  outdated: { opacity: 0.5 },
  row: { paddingHorizontal: sizes.screenHorizontalPadding },
  leftCell: { paddingLeft: sizes.screenHorizontalPadding },
  rightCell: { paddingRight: sizes.screenHorizontalPadding },
  failure: { height: 420 },
  pager: { paddingHorizontal: sizes.screenHorizontalPadding },
  noPager: { marginBottom: gap.gap16, marginHorizontal: 15 },
})
