import type { Environment } from '../Environment.ts'
import { listBoughtIds } from '../orders/orders.ts'
import { pick, REPLY_TEXTS, REVIEW_TEXTS, THREAD_TEXTS } from './communityTexts.ts'
import { addPost, listPosts } from './discussions.ts'
import { addReview, findReviewOf, listReviews } from './reviews.ts'
import { findMostDiscussed } from './sampleDiscussions.ts'

const HOUR = 3_600_000
const DAY = 24 * HOUR
const CONTRIBUTIONS = 48

/** The first customer has written about many products and articles. */
export const addSampleContributions = (environment: Environment) => {
  const [customer] = environment.accounts
  const { products, articles } = environment.catalogue.sample
  const subjects = [...articles.slice(0, 6), ...products.map(({ item }) => item)].map(({ id }) => id)
  const subjectIds = [...new Set([findMostDiscussed(environment) ?? '', ...subjects])].slice(0, CONTRIBUTIONS)

  for (const [index, subjectId] of subjectIds.entries()) {
    const [thread] = listPosts(environment, subjectId)
    const { title, content } = pick(THREAD_TEXTS, index)
    const text = thread
      ? { content: pick(REPLY_TEXTS, index), threadId: thread.id, parentId: thread.id }
      : { title, content }
    if (customer) {
      const post = addPost(environment, customer, { answerRequested: false, subjectId, ...text })
      post.createdDate = thread ? thread.createdDate + 5 * HOUR : environment.opened - (index + 1) * 20 * HOUR
    }
  }
}

const REVIEWED_SHARE = 8

/** The sample customers have reviewed some of what they bought. */
export const addSampleReviews = (environment: Environment) => {
  const { accounts, catalogue, reviews, opened } = environment
  const findProducts = (ids: string[]) => ids.flatMap((id) => catalogue.products.get(id) ?? [])

  for (const { product, ...record } of catalogue.sample.reviews) {
    const others = findProducts([product.id]).flatMap((reviewed) => listReviews(environment, reviewed))
    reviews.set(product.id, [{ record, productId: product.id, author: accounts[0] }, ...others])
  }
  for (const author of accounts) {
    const bought = findProducts(listBoughtIds(environment, author))
    const reviewed = bought.filter(
      ({ item }, index) => index % REVIEWED_SHARE === 0 && !findReviewOf(environment, item.id, author),
    )
    for (const [index, product] of reviewed.entries()) {
      const record = addReview(environment, product, author, pick(REVIEW_TEXTS, index))
      record.createdDate = opened - (index + 1) * DAY
    }
  }
}
