import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { FlatList } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { defaultPageable } from '@/api/paging'
import type { ProductListItem } from '@/api/records/product'
import { rereadChanged } from '@/api/reread'
import { PagerFooter } from '@/components/lists/Pager'
import { usePagedList } from '@/components/lists/usePagedList'
import { Empty } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import { useFavoritesActions, useFavoritesData } from '@/data/FavoritesProvider'
import { getProducts } from '@/shop/product/getProducts'
import { useIsLoggedIn } from '@/state/session/authHooks'
import { ProductGrid } from '../ProductGrid'

const { pageSize } = defaultPageable
type FavoritesList = ReturnType<typeof useFavoritesListDataInfinite>

const useFavoritesListDataInfinite = () => usePagedList(CACHED_API.FAVORITES_LIST, { pageSize }, useIsLoggedIn())

/** The list is read again whenever the number of favourites has changed. Gives whether that is under way. */
const useRefreshFavoritesItems = ({ firstPage, showPage }: FavoritesList) => {
  const count = useFavoritesData().data?.productsCount
  const [heldCount, setHeldCount] = useState(count)
  if (heldCount === undefined && count !== undefined) {
    setHeldCount(count)
  }

  const refresh = useEffectEvent(async (newCount: number, page: number) => {
    const lastPage = Math.max(1, Math.ceil(newCount / pageSize))
    if (page > lastPage) {
      // As it was last seen, it may still hold what has been removed: once it is the page, it is read again.
      showPage(lastPage)
      return
    }
    await rereadChanged(CACHED_API.FAVORITES_LIST)
    setHeldCount(newCount)
  })
  const isOutdated = count !== undefined && count !== heldCount
  useEffect(() => {
    if (isOutdated) void refresh(count, firstPage)
  }, [isOutdated, count, firstPage])

  return isOutdated
}

export const FavoriteProductsPage = () => {
  const list = useFavoritesListDataInfinite()
  const isRefreshing = useRefreshFavoritesItems(list)
  const { areAnyFavorites } = useFavoritesActions()

  return (
    <PageContainer
      swr={list.read}
      isDone={!isRefreshing && !list.isLagging}
      errors={list.failure ? [list.failure] : []}
      isForCustomers
      fullscreen
      scrollable={!areAnyFavorites}
    >
      <FavoriteProducts list={list} />
    </PageContainer>
  )
}

const FavoriteProducts = ({ list }: { list: FavoritesList }) => {
  const { items, pager, loadMore, isLoadingMore, showPage } = list
  const products = getProducts(items.map(({ product }) => product))
  const grid = useRef<FlatList<ProductListItem>>(null)

  const choosePage = (page: number) => {
    // A page that was read before stands there at once, and would be seen from its end.
    grid.current?.scrollToOffset({ offset: 0, animated: false })
    showPage(page)
  }

  return products.length > 0 ? (
    <ProductGrid
      ref={grid}
      products={products}
      footer={
        <PagerFooter pager={pager} onPageChange={choosePage} onLoadMore={loadMore} isLoadingMore={isLoadingMore} />
      }
    />
  ) : (
    <Empty
      title="Oblíbené produkty po ruce"
      subtitle="Tapnutím na ikonu srdíčka si přidáváte produkty, které se vám líbí."
      action="home"
    />
  )
}
