import type { FlashListRef } from '@shopify/flash-list'
import { useRef } from 'react'
import { View, type ViewInstance } from 'react-native'
import { useSafeAreaFrame } from 'react-native-safe-area-context'
import type { ProductListItem } from '@/api/records/product'
import { Empty } from '@/components/notices/Empty'
import type { Sorts } from '@/shop/search/SortBadge'
import { MemoInfoProductsLine } from '../listing/InfoProductsLine'
import { ProductListView } from '../listing/ProductListView'
import { CategorySearch } from './CategorySearch'
import { ProductsSearchSkeleton } from './ProductsSearchSkeleton'
import { SearchSortBadge } from './SearchSortBadge'
import { DEFAULT_PRODUCTS_IN_SEARCH_PAGESIZE, useProductSearchInfiniteData } from './useProductSearchInfiniteData'

/** Up to this number, the products fit on a screen: the list needs no extra height for scrolling to the sorts. */
const FEW_PRODUCTS = 4

type SearchResultsProps = {
  searchText: string
  /** Whether the customer has typed on since. */
  isOutdated: boolean
  sorts: Sorts
  setSorts: (sorts: Sorts) => void
}

/** The categories and the products found for one text. */
export const SearchResults = ({ searchText, isOutdated, sorts, setSorts }: SearchResultsProps) => {
  const view = useRef<FlashListRef<ProductListItem>>(null)
  const header = useRef<ViewInstance>(null)
  const badges = useRef<ViewInstance>(null)
  const { height } = useSafeAreaFrame()
  const [activeSort] = sorts
  const list = useProductSearchInfiniteData(searchText, activeSort, isOutdated)
  const { items, pager, isDone } = list

  // The products begin at the sorts. Their place is measured now, because the categories above them may have come
  // since.
  const scrollToSorts = (animated: boolean) => {
    if (header.current) {
      badges.current?.measureLayout(header.current, (_, offset) => view.current?.scrollToOffset({ offset, animated }))
    }
  }
  const showPage = (page: number) => {
    scrollToSorts(false)
    list.showPage(page)
  }
  const chooseSort = (chosen: Sorts) => {
    if (chosen[0] !== activeSort) scrollToSorts(false)
    setSorts(chosen)
  }

  return (
    <ProductListView
      ref={view}
      list={list}
      onPageChange={showPage}
      loadMoreCount={DEFAULT_PRODUCTS_IN_SEARCH_PAGESIZE}
      ListHeaderComponent={
        <View ref={header}>
          <MemoInfoProductsLine
            withTileSwitchVariant
            productsCount={pager?.itemsTotal}
            sort={activeSort}
            onSortPress={() => scrollToSorts(true)}
          />
          <CategorySearch searchText={searchText} />
          {(items.length > 0 || !isDone) && (
            <View ref={badges}>
              <SearchSortBadge sorts={sorts} setSorts={chooseSort} withHorizontalPadding />
            </View>
          )}
        </View>
      }
      empty={isDone ? <Empty title="Žádné produkty" action="home" /> : <ProductsSearchSkeleton />}
      contentContainerStyle={{ minHeight: isDone && items.length <= FEW_PRODUCTS ? undefined : 1.5 * height }}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      testID="testIDSearchPageFlatList"
    />
  )
}
