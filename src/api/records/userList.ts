import type { ProductListItem } from './product'

export type ProductListVisibility = 'PRIVATE' | 'PUBLIC' | 'HIDDEN'

export type UserProductList = {
  id: string
  title: string
  commentary?: string
  visibility: ProductListVisibility
  productsCount?: number
  /** One product of the list, for its picture. */
  product?: Pick<ProductListItem, 'thumbUrl'>
}

export type UserProductListsData = { items: UserProductList[] }

export type UserProductListEntry = {
  product: ProductListItem
  commentary?: string
  quantity: number
}

export type UserProductListContent = { items: UserProductListEntry[] }

export type UserProductListBody = {
  productList: {
    title: string
    commentary?: string
    visibility: ProductListVisibility
    type?: 'PRODUCT_LIST'
  }
  products?: { productId: string; commentary?: string; quantity: number }[]
}

export type UserProductListAddition = {
  productId: string
  quantity: number
}

export type CreatedUserProductList = { id: string }
