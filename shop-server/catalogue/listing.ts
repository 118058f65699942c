import type { ProductListPage } from '@/api/records/category'
import type { ProductListItem } from '@/api/records/product'
import type { SampleProduct } from '../../fixtures/SampleShop.ts'
import type { CallContext } from '../Call.ts'
import { getRatings } from '../community/reviews.ts'
import { getOwn } from '../getOwn.ts'
import { getPage } from '../paging.ts'
import { notFound } from '../ShopFailure.ts'

/** A product as this customer sees it. */
export const toItem = ({ environment, session }: CallContext, product: SampleProduct): ProductListItem => ({
  ...product.item,
  ...getRatings(environment, product),
  isFavorite: session.account?.favoriteIds.includes(product.item.id) ?? false,
})

export const findProduct = ({ environment }: CallContext, productId: string) => {
  const product = environment.catalogue.products.get(productId)
  if (!product) {
    throw notFound('Produkt neexistuje.')
  }
  return product
}

/** Leaves out what the sample shop does not know. */
export const findProducts = ({ environment }: CallContext, productIds: string[]) =>
  productIds.flatMap((id) => environment.catalogue.products.get(id) ?? [])

const SORT_VALUES: Record<string, (product: SampleProduct) => number> = {
  PRICE: ({ filterNumbers }) => filterNumbers.price ?? 0,
  NUMBER_OF_SALES: ({ numberOfSales }) => numberOfSales,
  PUBLICATION_DATE: ({ publicationDate }) => publicationDate,
}

/** Any other sort, the default and relevance among them, keeps the order that the products come in. */
const sortProducts = (products: SampleProduct[], query: URLSearchParams) => {
  const getValue = getOwn(SORT_VALUES, query.get('sort') ?? '')
  const sign = query.get('direction') === 'DESC' ? -1 : 1
  return getValue ? products.toSorted((one, other) => sign * (getValue(one) - getValue(other))) : products
}

export const createProductPage = (call: CallContext, products: SampleProduct[]): ProductListPage => {
  const page = getPage(sortProducts(products, call.query), call.query)
  return { ...page, items: page.items.map((product) => toItem(call, product)) }
}
