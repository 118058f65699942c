import type { PagedResponse } from '../paging'
import type { ProductListItem } from './product'

export type CategoryNode = {
  id: string
  name: string
  /** "category" opens a listing; "plim", "help" and "hint" lead to the article of `externalId`. */
  type: string
  imgUrl: string
  /** The article of an article node; in the red menu the category that the listing opens. */
  externalId: string | null
  parentId: string | null
  productCount?: number
  active: boolean
  seoTitle?: string
  /** Children, in the red menu only. */
  items?: CategoryNode[]
}

export type RedMenuData = {
  items: CategoryNode[]
}

export type SaleSticker = CategoryNode & {
  /** Empty for a sale that is an ordinary category. */
  stickerSemanticUrl?: string
  productTypeUrl?: string
}

export type CategoryFilterType =
  | 'NUMBER'
  | 'RANGE_NUMBER'
  | 'RANGE_NUMBER_CUSTOM'
  | 'DATE'
  | 'RANGE_DATE'
  | 'STRING'
  | 'BOOLEAN'
  | 'TRIVALENT'
  | 'CUSTOM_GROUP'

export type ProductFilterValue = {
  id: string
  name: string
  count: number
  /** When set, the value is sent under this filter's id instead of the one that lists it. */
  groupId?: string
}

export type ProductFilter = {
  id: string
  name: string
  type: CategoryFilterType
  values: ProductFilterValue[]
  min?: number
  max?: number
}

export type SelectedFilter = {
  id: string
  values: { id: string }[]
}

export type SelectedFiltersBody = {
  selectedFilters: SelectedFilter[]
}

export type ProductListPage = PagedResponse<ProductListItem>

export type SearchBody = {
  query: string
}

export type CategorySearchResult = {
  id: string
  name: string
  imgUrl?: string
  path: { id: string; name: string }[]
}
