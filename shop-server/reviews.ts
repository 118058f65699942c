import { randomUUID } from 'node:crypto'
import type { ProductReviewsRecord, ReviewBody, ReviewRecord } from '@/api/records/review'
import type { SampleProduct } from '../fixtures/SampleShop.ts'
import { PEOPLE, pick, REVIEW_TEXTS } from './communityTexts.ts'
import type { Account, Environment } from './Environment.ts'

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

export const addReview = (environment: Environment, product: SampleProduct, author: Account, body: ReviewBody) => {
  const record = createRecord({ id: randomUUID(), alias: author.data.alias, createdDate: environment.now(), body })
  const productId = product.item.id
  environment.reviews.set(productId, [{ record, productId, author }, ...listReviews(environment, product)])
  return record
}

export const changeReview = ({ reviews }: Environment, changed: StoredReview, body: ReviewBody | null) => {
  const rest = reviews.get(changed.productId) ?? []
  const record = body && { ...changed.record, ...body, reviewResultInPercent: body.reviewResultInStars * 20 }
  reviews.set(
    changed.productId,
    rest.flatMap((review) => (review !== changed ? review : record ? { ...changed, record } : [])),
  )
}

/** Most ratings came without a text, so the product's own count says how many there are. */
export const summarizeRatings = ({
  item: { averageRatingInPercent = 0, ratingsCount },
}: SampleProduct): Pick<ProductReviewsRecord, 'averageRatingInPercent' | 'ratingsCount' | 'histogram'> => {
  const share = (part: number) => Math.floor(part * ratingsCount)
  const lower = { 4: share(0.21), 3: share(0.09), 2: share(0.03), 1: share(0.05) }
  const best = ratingsCount - lower[4] - lower[3] - lower[2] - lower[1]
  return { averageRatingInPercent, ratingsCount, histogram: { ...lower, 5: best } }
}
