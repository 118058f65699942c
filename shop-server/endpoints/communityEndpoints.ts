import { z } from 'zod'
import type { ReviewBody, ReviewRecord } from '@/api/records/review'
import type { Call, CallContext, Endpoints } from '../Call.ts'
import { findProduct, toItem } from '../catalogue/listing.ts'
import {
  addReview,
  changeReview,
  createHistogram,
  findReviewOf,
  getRatings,
  listReviews,
  listReviewsOf,
} from '../community/reviews.ts'
import type { StoredReview } from '../Environment.ts'
import { getOwn } from '../getOwn.ts'
import { listBoughtIds } from '../orders/orders.ts'
import { getPage } from '../paging.ts'
import { notFound, ShopFailure } from '../ShopFailure.ts'

const reviewBody: z.ZodType<ReviewBody> = z.object({
  title: z.string(),
  pros: z.array(z.string()),
  cons: z.array(z.string()),
  content: z.string().min(1),
  reviewResultInStars: z.number().min(0.5).max(5),
})
const toReview = (call: CallContext, { record, productId }: StoredReview): ReviewRecord => ({
  ...record,
  product: toItem(call, findProduct(call, productId)),
})

const REVIEW_ORDERS: Record<string, (one: ReviewRecord, other: ReviewRecord) => number> = {
  DATE: (one, other) => other.createdDate - one.createdDate,
  RATING: (one, other) => other.reviewResultInStars - one.reviewResultInStars,
  RATING_WORST: (one, other) => one.reviewResultInStars - other.reviewResultInStars,
  RATING_BEST_BENEFIT: (one, other) => other.content.length - one.content.length,
}

const findOwnReview = ({ environment, customer, param }: CallContext) => {
  const review = listReviewsOf(environment, customer).find(({ record }) => record.id === param('reviewId'))
  if (!review) {
    throw notFound('Recenze neexistuje.')
  }
  return review
}

/** Only what was bought may be reviewed, and only once. */
const checkReviewer = (call: CallContext) => {
  const { environment, customer } = call
  const product = findProduct(call, call.param('productId'))
  const { id } = product.item
  const isOpen = environment.catalogue.getDetail(id)?.product.reviewRestriction === 'ALLOW'
  if (!isOpen || !listBoughtIds(environment, customer).includes(id) || findReviewOf(environment, id, customer)) {
    throw new ShopFailure(403, 1048, 'Recenze lze přidávat pouze na zakoupené zboží.')
  }
  return product
}

export const communityEndpoints = {
  'GET 1.0/products/:productId/review': (call) => {
    const product = findProduct(call, call.param('productId'))
    const order = getOwn(REVIEW_ORDERS, call.query.get('sort') ?? '')
    const reviews = listReviews(call.environment, product).map((review) => toReview(call, review))
    return {
      ...getPage(order ? reviews.sort(order) : reviews, call.query),
      ...getRatings(call.environment, product),
      histogram: createHistogram(call.environment, product),
    }
  },
  'POST 1.0/products/:productId/review': (call) => {
    const product = checkReviewer(call)
    return { id: addReview(call.environment, product, call.customer, call.read(reviewBody)).id }
  },
  'GET 1.0/user/review': (call) => {
    const page = getPage(listReviewsOf(call.environment, call.customer), call.query)
    return { ...page, items: page.items.map((review) => toReview(call, review)) }
  },
  'GET 1.0/user/review/check/:productId': (call) => {
    checkReviewer(call)
  },
  'GET 1.0/review/:reviewId': (call) => toReview(call, findOwnReview(call)),
  'PUT 1.0/review/:reviewId': (call: Call<ReviewBody>) => {
    const review = findOwnReview(call)
    changeReview(call.environment, review, call.read(reviewBody))
  },
  'DELETE 1.0/review/:reviewId': (call) => changeReview(call.environment, findOwnReview(call), null),
} satisfies Endpoints
