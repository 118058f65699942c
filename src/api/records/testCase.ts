import type { ProductListItem } from './product'

export type TestCaseType = {
  typeId: string | number
  title: string
}

export type TestCaseProduct = Pick<ProductListItem, 'id' | 'name' | 'thumbUrl'>
