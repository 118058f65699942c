import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { FlatList } from 'react-native'
import { CACHED_API } from '@/api/CACHED_API'
import { defaultPageable } from '@/api/paging'
import type { ProductListItem } from '@/api/records/product'
import { reread } from '@/api/reread'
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

/** Reads the list again when the number of favourites has changed. Gives whether that is still under way. */
const useRefreshFavoritesItems = ({ firstPage, showPage }: FavoritesList) => {
  const count = useFavoritesData().data?.productsCount
  const [heldCount, setHeldCount] = useState(count)
  if (heldCount === undefined && count !== undefined) {
    setHeldCount(count)
  }

  const refresh = useEffectEvent(async (newCount: number, page: number) => {
    const lastPage = Math.max(1, Math.ceil(newCount / pageSize))
    if (page > lastPage) {
      // In the cache, the last page may still hold removed products. Once it is the shown page, this runs again and
      // reads it.
      showPage(lastPage)
      return
    }
    await reread(CACHED_API.FAVORITES_LIST)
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
    // A page from the cache appears at once, and would stay scrolled to its end.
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
