import { z } from 'zod'
import type { CategoryNode, SearchBody, SelectedFiltersBody } from '@/api/records/category'
import type { CategoryPathStep } from '@/api/records/productDetail'
import type { SampleProduct } from '../../fixtures/SampleShop.ts'
import type { Call, CallContext, Endpoints } from '../Call.ts'
import type { Catalogue } from '../catalogue/Catalogue.ts'
import { createFilters, filterProducts } from '../catalogue/filtering.ts'
import { createProductPage } from '../catalogue/listing.ts'
import { searchCategories, searchProducts } from '../catalogue/searching.ts'
import { notFound } from '../ShopFailure.ts'

const selectedFilters: z.ZodType<SelectedFiltersBody> = z.object({
  selectedFilters: z.array(z.object({ id: z.string(), values: z.array(z.object({ id: z.string() })) })),
})
export const searchBody: z.ZodType<SearchBody> = z.object({ query: z.string() })

const findCategory = ({ categories }: Catalogue, id: string) => {
  const category = categories.get(id)
  if (!category) {
    throw notFound('Kategorie neexistuje.')
  }
  return category
}

const getCategoryProducts = ({ environment: { catalogue }, param }: CallContext) => {
  const category = findCategory(catalogue, param('categoryId'))
  return catalogue.productsOfCategory.get(category.id) ?? []
}

const getStickerProducts = ({ environment: { catalogue }, param }: CallContext) => {
  const sticker = param('stickerId')
  if (!catalogue.sample.sales.some(({ stickerSemanticUrl }) => stickerSemanticUrl === sticker)) {
    throw notFound('Akce neexistuje.')
  }
  return catalogue.productsOfSticker.get(sticker) ?? []
}

type GetProducts = (call: CallContext) => SampleProduct[]

const answerProducts = (getProducts: GetProducts) => (call: Call<SelectedFiltersBody>) =>
  createProductPage(call, filterProducts(getProducts(call), call.read(selectedFilters).selectedFilters))

const answerFilters = (getProducts: GetProducts) => (call: Call<SelectedFiltersBody>) =>
  createFilters(
    call.environment.catalogue.sample.filters,
    getProducts(call),
    call.read(selectedFilters).selectedFilters,
  )

/** From the top of the tree down to the category itself. */
const getPath = (categories: Catalogue['categories'], { id, name, parentId }: CategoryNode): CategoryPathStep[] => {
  const parent = categories.get(parentId ?? '')
  return [...(parent ? getPath(categories, parent) : []), { id, name }]
}

export const catalogueEndpoints = {
  /** The category itself comes first. */
  'GET 1.0/categories/children/:categoryId': ({ environment: { catalogue }, param }) => {
    const category = findCategory(catalogue, param('categoryId'))
    return [category, ...catalogue.sample.categories.filter(({ parentId }) => parentId === category.id)]
  },
  'GET 1.0/categories/sales': ({ environment }) => environment.catalogue.sample.sales,
  'GET 1.0/categories/red-menu-tree': ({ environment }) => ({ items: environment.catalogue.sample.redMenu }),
  'POST 1.2/categories/:categoryId/products': answerProducts(getCategoryProducts),
  'POST 1.3/categories/:categoryId/filters': answerFilters(getCategoryProducts),
  'POST 1.0/stickers/:stickerId/products': answerProducts(getStickerProducts),
  'POST 1.0/stickers/:stickerId/filters': answerFilters(getStickerProducts),
  'POST 1.1/search/products': (call) =>
    createProductPage(call, searchProducts(call.environment.catalogue.searchEntries, call.read(searchBody).query)),
  'POST 1.1/search/categories': ({ environment: { catalogue }, read }) =>
    searchCategories(catalogue.sample.categories, read(searchBody).query).map((category) => ({
      id: category.id,
      name: category.name,
      imgUrl: category.imgUrl,
      path: getPath(catalogue.categories, category),
    })),
} satisfies Endpoints
