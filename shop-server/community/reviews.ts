import { randomUUID } from 'node:crypto'
import type { ReviewBody, ReviewRecord } from '@/api/records/review'
import type { SampleProduct } from '../../fixtures/SampleShop.ts'
import type { Account, Environment } from '../Environment.ts'
import { listBoughtIds } from '../orders/orders.ts'
import { PEOPLE, pick, REVIEW_TEXTS } from './communityTexts.ts'

const DAY = 86_400_000

export type StoredReview = { record: Omit<ReviewRecord, 'product'>; productId: string; author?: Account }

type Writing = { id: string; alias: string; createdDate: number; body: ReviewBody }

const createRecord = ({ id, alias, createdDate, body }: Writing): StoredReview['record'] => ({
  ...body,
  id,
  alias,
  createdDate,
  reviewResultInPercent: body.reviewResultInStars * 20,
  canVote: true,
  discussionEnabled: false,
  editable: true,
  photos: [],
  votesPositive: 0,
  votesNegative: 0,
})

/** As many as the product's ratings allow, the same at every start. */
const createSampleReviews = ({ opened }: Environment, { item }: SampleProduct): StoredReview[] => {
  const seed = Number(item.productCode) || 0
  return Array.from({ length: item.reviewsCount ?? 0 }, (_, index) => ({
    productId: item.id,
    record: createRecord({
      id: `REC.${item.id}.${index}`,
      alias: pick(PEOPLE, seed + index * 3),
      createdDate: opened - (index * 3 + (seed % 10) + 1) * DAY,
      body: pick(REVIEW_TEXTS, seed + index * 5),
    }),
  }))
}

export const listReviews = (environment: Environment, product: SampleProduct): StoredReview[] => {
  const known = environment.reviews.get(product.item.id) ?? createSampleReviews(environment, product)
  environment.reviews.set(product.item.id, known)
  return known
}

export const listReviewsOf = ({ reviews }: Environment, author: Account) =>
  [...reviews.values()]
    .flat()
    .filter((review) => review.author === author)
    .sort((one, other) => other.record.createdDate - one.record.createdDate)

/** Each customer writes one of a product. */
export const findReviewOf = ({ reviews }: Environment, productId: string, customer?: Account) =>
  reviews.get(productId)?.find(({ author }) => author && author === customer)

export const addReview = (environment: Environment, product: SampleProduct, author: Account, body: ReviewBody) => {
  const record = createRecord({ id: randomUUID(), alias: author.data.alias, createdDate: environment.now(), body })
  const productId = product.item.id
  environment.reviews.set(productId, [{ record, productId, author }, ...listReviews(environment, product)])
  return record
}

const REVIEWED_SHARE = 8

/** The sample customers have reviewed some of what they bought. */
export const addSampleReviews = (environment: Environment) => {
  const [customer] = environment.accounts
  for (const { product, ...record } of environment.catalogue.sample.reviews) {
    const known = environment.reviews.get(product.id) ?? []
    environment.reviews.set(product.id, [...known, { record, productId: product.id, author: customer }])
  }
  for (const author of environment.accounts) {
    const bought = listBoughtIds(environment, author).flatMap((id) => environment.catalogue.products.get(id) ?? [])
    const reviewed = bought.filter((_, index) => index % REVIEWED_SHARE === 0)
    for (const [index, product] of reviewed.entries()) {
      const record = addReview(environment, product, author, pick(REVIEW_TEXTS, index))
      record.createdDate = environment.opened - (index + 1) * DAY
    }
  }
}

export const changeReview = ({ reviews }: Environment, changed: StoredReview, body: ReviewBody | null) => {
  const rest = reviews.get(changed.productId) ?? []
  const record = body && { ...changed.record, ...body, reviewResultInPercent: body.reviewResultInStars * 20 }
  reviews.set(
    changed.productId,
    rest.flatMap((review) => (review !== changed ? review : record ? { ...changed, record } : [])),
  )
}

const listOwnPercents = ({ reviews }: Environment, productId: string) =>
  (reviews.get(productId) ?? []).flatMap(({ author, record }) => (author ? record.reviewResultInPercent : []))

/** Most ratings came without a text, so the product's own count says how many there are. New reviews add to them. */
export const getRatings = (environment: Environment, { item }: SampleProduct) => {
  const { averageRatingInPercent: average = 0, ratingsCount: count } = item
  const own = listOwnPercents(environment, item.id)
  const ratingsCount = count + own.length
  const total = own.reduce((sum, percent) => sum + percent, average * count)
  return { averageRatingInPercent: Math.round(total / Math.max(1, ratingsCount)), ratingsCount }
}

export const createHistogram = (environment: Environment, { item }: SampleProduct) => {
  const share = (part: number) => Math.floor(part * item.ratingsCount)
  const lower = { 4: share(0.21), 3: share(0.09), 2: share(0.03), 1: share(0.05) }
  const histogram = { ...lower, 5: item.ratingsCount - lower[4] - lower[3] - lower[2] - lower[1] }
  for (const percent of listOwnPercents(environment, item.id)) {
    // Half a star counts as a whole one.
    histogram[Math.ceil(percent / 20) as keyof typeof histogram] += 1
  }
  return histogram
}
