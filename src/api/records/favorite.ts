import type { PagedResponse } from '../paging'
import type { ProductListItem } from './product'

export type FavoritesSummary = {
  products: { product: { id: string } }[]
  productsCount: number
}

export type FavoritesPage = PagedResponse<{ product: ProductListItem }>

export type FavoriteUpdate = {
  productId: string
  quantity: number
}
