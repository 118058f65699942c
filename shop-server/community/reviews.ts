import { randomUUID } from 'node:crypto'
import type { ReviewBody } from '@/api/records/review'
import type { SampleProduct } from '../../fixtures/SampleShop.ts'
import type { Account, Environment, StoredReview } from '../Environment.ts'
import { PEOPLE, pick, REVIEW_TEXTS } from './communityTexts.ts'

const DAY = 86_400_000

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

/** As many as the product's record counts, and the same at every start. */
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

/** A customer can review a product only once. */
export const findReviewOf = ({ reviews }: Environment, productId: string, customer?: Account) =>
  reviews.get(productId)?.find(({ author }) => author && author === customer)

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

/** In how many ways a rating can hold so many of the four stars after the first. */
const WAYS = { 1: 1, 2: 4, 3: 6, 4: 4, 5: 1 }

/** Spreads the ratings around their average: each has any star after the first with the same chance. */
const spreadRatings = ({ averageRatingInPercent: average = 0, ratingsCount }: SampleProduct['item']) => {
  const chance = Math.max(0, (average / 20 - 1) / 4)
  const histogram = { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 }
  let share = 0
  let spread = 0
  for (const stars of [1, 2, 3, 4, 5] as const) {
    share += WAYS[stars] * chance ** (stars - 1) * (1 - chance) ** (5 - stars)
    histogram[stars] = Math.round(share * ratingsCount) - spread
    spread += histogram[stars]
  }
  return histogram
}

export const createHistogram = (environment: Environment, { item }: SampleProduct) => {
  const histogram = spreadRatings(item)
  for (const percent of listOwnPercents(environment, item.id)) {
    // Half a star counts as a whole one.
    histogram[Math.ceil(percent / 20) as keyof typeof histogram] += 1
  }
  return histogram
}
