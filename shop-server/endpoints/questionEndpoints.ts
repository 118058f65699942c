import { z } from 'zod'
import type {
  TechQuestionProductRecord,
  TechQuestionProductSearchBody,
  TechQuestionSearchBody,
} from '@/api/records/technicalQuestion'
import type { SampleProduct } from '../../fixtures/SampleShop.ts'
import type { CallContext, Endpoints } from '../Call.ts'
import { findProduct, findProducts } from '../catalogue/listing.ts'
import { createTextSearch, searchProducts } from '../catalogue/searching.ts'
import { countPosts, listPosts, listThreads } from '../community/discussions.ts'
import { findReviewOf, getRatings, listReviews } from '../community/reviews.ts'
import { listBoughtIds } from '../orders/orders.ts'

const ROW_LENGTH = 12

const phrase: z.ZodType<TechQuestionSearchBody> = z.object({ query: z.string() })
const phraseInProduct: z.ZodType<TechQuestionProductSearchBody> = z.object({
  query: z.string(),
  stockItemId: z.string(),
})

const toQuestionProduct =
  ({ environment, customer }: CallContext) =>
  (product: SampleProduct): TechQuestionProductRecord => {
    const { id, name, thumbUrl, normalPrice, productCode = '', availability } = product.item
    const detail = environment.catalogue.getDetail(id)?.product
    return {
      id,
      name,
      thumbUrl,
      normalPrice,
      productCode,
      availability,
      ...getRatings(environment, product),
      numberOfComments: countPosts(environment, id),
      currentUserReviewId: findReviewOf(environment, id, customer)?.record.id,
      preferredStoreName: detail?.preferredStoreName ?? '',
      preferredStoreAvailability: detail?.preferredStoreAvailability ?? '',
    }
  }

const toRow = (call: CallContext, products: SampleProduct[]) =>
  products.slice(0, ROW_LENGTH).map(toQuestionProduct(call))

/** Helps a signed-in customer to find an answer before asking the shop. */
export const questionEndpoints = {
  'GET 1.0/technical-questions/last-visited-products': (call) =>
    toRow(call, findProducts(call, call.customer.visitedIds)),
  'GET 1.0/technical-questions/last-bought-products': (call) =>
    toRow(call, findProducts(call, listBoughtIds(call.environment, call.customer))),
  'POST 1.0/technical-questions/suggestion': (call) =>
    toRow(call, searchProducts(call.environment.catalogue.searchEntries, call.read(phrase).query)),

  'POST 1.0/technical-questions/search/review': (call) => {
    const { query, stockItemId } = call.read(phraseInProduct)
    const isFound = createTextSearch(query)
    const items = listReviews(call.environment, findProduct(call, stockItemId))
      .filter(({ record: { title, content, pros, cons } }) => isFound(title, content, ...pros, ...cons))
      .map(({ record: { id, createdDate, alias, reviewResultInPercent, pros, cons, content } }) => ({
        id,
        created: createdDate,
        author: { alias },
        rating: { percent: reviewResultInPercent },
        pros,
        cons,
        content,
      }))
    return { items }
  },
  'POST 1.0/technical-questions/search/discussion': (call) => {
    const { query, stockItemId } = call.read(phraseInProduct)
    const isFound = createTextSearch(query)
    const { id: subjectId } = findProduct(call, stockItemId).item
    const threadIds = listPosts(call.environment, subjectId)
      .filter(({ title = '', content, disabled }) => !disabled && isFound(title, content))
      .map(({ threadId }) => threadId)
    const items = listThreads(call.environment, subjectId)
      .filter(({ id }) => threadIds.includes(id))
      .map(({ id, title, content, createdDate, alias, rowsCount }) => ({
        id,
        title,
        content,
        created: Number(createdDate),
        author: { alias },
        reactionsCount: rowsCount,
      }))
    return { items }
  },
} satisfies Endpoints
