import { z } from 'zod'
import type { ProductListItem } from '@/api/records/product'
import type { AssemblyRequestBody, ProductFeatureComparison, TechSpecGroup } from '@/api/records/productDetail'
import type { SellingOptionGroup } from '@/api/records/sellingOption'
import type { SampleProduct } from '../../fixtures/SampleShop.ts'
import type { CallContext, Endpoints } from '../Call.ts'
import { createProductPage, findProduct, findProducts, toItem } from '../catalogue/listing.ts'
import { countPosts } from '../community/discussions.ts'
import { findReviewOf, getRatings } from '../community/reviews.ts'
import { notFound } from '../ShopFailure.ts'

const VISITED_KEPT = 100
const ROW_LENGTH = 12
const BETTER_PRODUCTS = 3
const DAY = 86_400_000
/** How many days ago a product's price changed, and to how much of today's. */
const PRICE_CHANGES = [
  { age: 360, share: 1.15 },
  { age: 290, share: 1.1 },
  { age: 210, share: 1.12 },
  { age: 130, share: 1.04 },
  { age: 75, share: 1.08 },
  { age: 29, share: 1.06 },
  { age: 17, share: 1.03 },
  { age: 4, share: 1 },
]

const assemblyRequest: z.ZodType<AssemblyRequestBody> = z.object({
  email: z.string(),
  phone: z.string(),
  stockItemId: z.string(),
  parameters: z.array(z.object({ id: z.number(), value: z.string() })),
})

const getDetail = ({ environment }: CallContext, productId: string) => {
  const detail = environment.catalogue.getDetail(productId)
  if (!detail) {
    throw notFound('Produkt neexistuje.')
  }
  return detail
}

const getPrice = ({ filterNumbers, item }: SampleProduct) => filterNumbers.price ?? item.normalPrice

/** Products of one of the categories above this one: 0 is the top of the tree, -1 the product's own category. */
const getNeighbours = (call: CallContext, { item }: SampleProduct, level: number) => {
  const category = getDetail(call, item.id).product.defaultCategory.path.at(level)
  return call.environment.catalogue.productsOfCategory.get(category?.id ?? '') ?? []
}

/** The others of the product's category, those of a like price first. */
const findSimilar = (call: CallContext, product: SampleProduct) =>
  getNeighbours(call, product, -1)
    .filter((other) => other !== product && other.item.sellingState === 'SALEABLE')
    .map((other) => ({ other, distance: Math.abs(getPrice(other) - getPrice(product)) }))
    .sort((one, another) => one.distance - another.distance)
    .map(({ other }) => other)

/** Things of neighbouring categories: what people buy beside the product. */
const findCompanions = (call: CallContext, product: SampleProduct) =>
  getNeighbours(call, product, 0)
    .filter((other) => other.item.category !== product.item.category && other.item.sellingState === 'SALEABLE')
    .toSorted((one, other) => other.numberOfSales - one.numberOfSales)

const listProducts =
  (find: (call: CallContext, product: SampleProduct) => SampleProduct[]) =>
  (call: CallContext): ProductListItem[] =>
    find(call, findProduct(call, call.param('productId')))
      .slice(0, ROW_LENGTH)
      .map((product) => toItem(call, product))

const createPriceHistory = (product: SampleProduct, now: number, days: number) =>
  PRICE_CHANGES.filter(({ age }) => age <= days).map(({ age, share }) => ({
    time: now - age * DAY,
    price: Math.round(getPrice(product) * share),
  }))

const readNumber = (value: string) => Number.parseFloat(value.replace(/\s/g, '').replace(',', '.'))

const listParameters = (specs: TechSpecGroup[] = []) => specs.flatMap(({ items }) => items)

const compareWith = (call: CallContext, viewed: SampleProduct) => {
  const measured = listParameters(getDetail(call, viewed.item.id).product.productTechSpecs).filter(({ value }) =>
    Number.isFinite(readNumber(value)),
  )
  return ({ item }: SampleProduct): ProductFeatureComparison => {
    const own = new Map(
      listParameters(getDetail(call, item.id).product.productTechSpecs).map(({ name, value }) => [name, value]),
    )
    return {
      shortProduct: item,
      parameters: measured.map(({ name, value }) => {
        const ownValue = own.get(name) ?? '-'
        return { name, value: ownValue, comparison: Math.sign(readNumber(ownValue) - readNumber(value)) || 0 }
      }),
    }
  }
}

const rememberVisit = ({ belongings }: CallContext, productId: string) => {
  belongings.visitedIds = [productId, ...belongings.visitedIds.filter((id) => id !== productId)].slice(0, VISITED_KEPT)
}

/** Leaves out the choice of no service, which only the basket offers: on a product's page, services are just ticked. */
const withoutRefusals = (group: SellingOptionGroup): SellingOptionGroup => ({
  ...group,
  options: group.options.filter(({ price }) => price),
})

export const productEndpoints = {
  'GET 1.2/products/:productId': (call) => {
    const detail = getDetail(call, call.param('productId'))
    const { environment, session } = call
    const { id } = detail.product
    rememberVisit(call, id)
    const product = {
      ...detail.product,
      ...getRatings(environment, findProduct(call, id)),
      currentUserReviewId: findReviewOf(environment, id, session.account)?.record.id,
      countOfDiscussionRows: countPosts(environment, id),
    }
    return { ...detail, product, sellingOptionGroups: detail.sellingOptionGroups?.map(withoutRefusals) }
  },
  'GET 1.0/products/:productId/alternatives': listProducts(findSimilar),
  'GET 1.0/products/:productId/recommended/related': listProducts(findCompanions),
  'GET 1.0/products/:productId/recommended/relatedAutoImported': listProducts((call, product) =>
    findSimilar(call, product).toReversed(),
  ),
  'GET 1.0/products/:productId/availability': (call) => {
    const { availability } = findProduct(call, call.param('productId')).item
    const { shops, deliveryTypes } = call.environment.catalogue.sample
    return {
      personalTakings: shops.map(({ name, street }) => ({ transportName: `${name}, ${street}`, availability })),
      other: deliveryTypes.map(({ name, time }) => ({ transportName: name, availability: time })),
    }
  },
  'GET 1.0/products/:productId/priceHistory': (call) => {
    const product = findProduct(call, call.param('productId'))
    const createList = (days: number) => createPriceHistory(product, call.environment.now(), days)
    return { allTimeDataList: createList(Number.POSITIVE_INFINITY), lastMonthDataList: createList(30) }
  },
  'GET 1.0/products/:productId/featureComparison': (call) => {
    const viewed = findProduct(call, call.param('productId'))
    const better = findSimilar(call, viewed).slice(0, BETTER_PRODUCTS)
    return { productFeatureComparisons: [viewed, ...better].map(compareWith(call, viewed)) }
  },
  'GET 1.0/products/related/:groupId': (call) => {
    const products = call.environment.catalogue.productsOfCategory.get(call.param('groupId'))
    if (!products) {
      throw notFound('Skupina produktů neexistuje.')
    }
    return createProductPage(call, products)
  },
  'GET 1.0/products/last-visited-products': (call) =>
    createProductPage(call, findProducts(call, call.belongings.visitedIds)),
  'POST 1.0/products/assembly/request': (call) => {
    findProduct(call, call.read(assemblyRequest).stockItemId)
  },
} satisfies Endpoints
