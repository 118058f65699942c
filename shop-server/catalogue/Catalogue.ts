import type { CategoryNode } from '@/api/records/category'
import type { ProductDetailResponse } from '@/api/records/productDetail'
import { groupByKeys } from '../../fixtures/groupByKeys.ts'
import type { SampleProduct, SampleShop } from '../../fixtures/SampleShop.ts'
import { createSearchEntry, type SearchEntry } from './searching.ts'

/** The sample shop with the ways into it that the endpoints need. Nothing in it ever changes. */
export type Catalogue = {
  sample: SampleShop
  products: Map<string, SampleProduct>
  /** Categories by their ids, and by those that the menu uses for them. */
  categories: Map<string, CategoryNode>
  /** With the products of all categories below. */
  productsOfCategory: Map<string, SampleProduct[]>
  productsOfSticker: Map<string, SampleProduct[]>
  searchEntries: SearchEntry[]
  getDetail: (productId: string) => ProductDetailResponse | undefined
}

const listMenuItems = (items: CategoryNode[] = []): CategoryNode[] =>
  items.flatMap((item) => [item, ...listMenuItems(item.items)])

const indexCategories = ({ categories, redMenu }: SampleShop) => {
  const index = new Map(categories.map((category) => [category.id, category]))
  for (const { id, externalId } of listMenuItems(redMenu)) {
    const category = index.get(externalId ?? '')
    if (category) {
      index.set(id, category)
    }
  }
  return index
}

export const createCatalogue = (sample: SampleShop): Catalogue => {
  const details = new Map<string, ProductDetailResponse>()

  return {
    sample,
    products: new Map(sample.products.map((product) => [product.item.id, product])),
    categories: indexCategories(sample),
    productsOfCategory: groupByKeys(sample.products, ({ categoryIds }) => categoryIds),
    productsOfSticker: groupByKeys(sample.products, ({ stickers }) => stickers),
    searchEntries: sample.products.map(createSearchEntry),
    getDetail: (productId) => {
      const detail = details.get(productId) ?? sample.createDetail(productId)
      if (detail) {
        details.set(productId, detail)
      }
      return detail
    },
  }
}
