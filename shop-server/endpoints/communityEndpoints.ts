import { z } from 'zod'
import type {
  DiscussionContributionRecord,
  DiscussionPostBody,
  DiscussionPostEditBody,
  DiscussionReportBody,
  NewThreadBody,
} from '@/api/records/discussion'
import type { ReviewBody, ReviewRecord } from '@/api/records/review'
import type { Call, CallContext, Endpoints } from '../Call.ts'
import { addPost, createTree, findPost, listPosts, listThreads, type Post } from '../discussions.ts'
import { getOwn } from '../getOwn.ts'
import { findProduct, toItem } from '../listing.ts'
import { getPage } from '../paging.ts'
import { addReview, changeReview, listReviews, listReviewsOf, type StoredReview, summarizeRatings } from '../reviews.ts'
import { notFound, ShopFailure } from '../ShopFailure.ts'

const reviewBody: z.ZodType<ReviewBody> = z.object({
  title: z.string(),
  pros: z.array(z.string()),
  cons: z.array(z.string()),
  content: z.string().min(1),
  reviewResultInStars: z.number().min(0.5).max(5),
})
const newThread: z.ZodType<NewThreadBody> = z.object({
  title: z.string().min(1),
  content: z.string().min(1),
  answerRequested: z.boolean(),
  stockItemId: z.string(),
})
const newPost: z.ZodType<DiscussionPostBody> = z.object({
  content: z.string().min(1),
  answerRequested: z.boolean(),
  threadId: z.string(),
  parentId: z.string(),
})
const changedPost: z.ZodType<DiscussionPostEditBody> = z.object({
  id: z.string(),
  content: z.string().min(1),
  answerRequested: z.boolean().optional(),
})
const report: z.ZodType<DiscussionReportBody> = z.object({
  changeCause: z.string(),
  message: z.string(),
  email: z.string(),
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
  const isBought = environment.orders.some(
    ({ owner, cancelled, record }) =>
      owner === customer && !cancelled && record.orderRows.some((row) => row.product.id === product.item.id),
  )
  if (!isBought || listReviews(environment, product).some(({ author }) => author === customer)) {
    throw new ShopFailure(403, 1048, 'Recenze lze přidávat pouze na zakoupené zboží.')
  }
  return product
}

const findOwnPost = ({ environment, customer }: CallContext, postId: string) => {
  const post = findPost(environment, postId)
  if (post?.author !== customer) {
    throw notFound('Příspěvek neexistuje.')
  }
  return post
}

const isSubject = ({ environment: { catalogue } }: CallContext, id: string) =>
  catalogue.products.has(id) || catalogue.sample.articles.some((article) => article.id === id)

const checkSubject = (call: CallContext) => {
  const subjectId = call.param('subjectId')
  if (!isSubject(call, subjectId)) {
    throw notFound('Diskuze neexistuje.')
  }
  return subjectId
}

const toContribution = ({ environment }: CallContext, thread: Post): DiscussionContributionRecord => {
  const { products, sample } = environment.catalogue
  const replies = listPosts(environment, thread.subjectId).filter(
    ({ id, threadId }) => threadId === thread.id && id !== thread.id,
  )
  return {
    id: thread.id,
    title: thread.title ?? '',
    rowsCount: replies.length,
    lastReaction: replies.at(-1)?.createdDate,
    product: products.get(thread.subjectId)?.item,
    article: sample.articles.find(({ id }) => id === thread.subjectId),
  }
}

/** The threads that this customer took part in, the oldest first. */
const listContributions = (call: CallContext) => {
  const { environment, session } = call
  const posts = [...environment.posts.values()].flat()
  const threadIds = new Set(
    posts.filter(({ author }) => author && author === session.account).map(({ threadId }) => threadId),
  )
  return posts
    .filter(({ id }) => threadIds.has(id))
    .sort((one, other) => one.createdDate - other.createdDate)
    .map((thread) => toContribution(call, thread))
}

export const communityEndpoints = {
  'GET 1.0/products/:productId/review': (call) => {
    const product = findProduct(call, call.param('productId'))
    const order = getOwn(REVIEW_ORDERS, call.query.get('sort') ?? '')
    const reviews = listReviews(call.environment, product).map((review) => toReview(call, review))
    return { ...getPage(order ? reviews.sort(order) : reviews, call.query), ...summarizeRatings(product) }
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

  'GET 1.0/discussion/contributions/': (call) => {
    const contributions = listContributions(call)
    return getPage(call.query.has('DESC') ? contributions.reverse() : contributions, call.query)
  },
  'GET 1.0/discussion/:subjectId': (call) =>
    getPage(listThreads(listPosts(call.environment, checkSubject(call))), call.query),
  'GET 1.1/discussion/thread/:threadId': ({ environment, session, param }) => {
    const thread = findPost(environment, param('threadId'))
    if (!thread) {
      throw notFound('Diskuze neexistuje.')
    }
    return createTree(listPosts(environment, thread.subjectId), thread, session.account)
  },
  'POST 1.0/discussion/thread/:subjectId': (call) => {
    const { title, content, answerRequested } = call.read(newThread)
    addPost(call.environment, call.customer, { subjectId: checkSubject(call), title, content, answerRequested })
  },
  'POST 1.0/discussion/post': ({ environment, customer, read }) => {
    const body = read(newPost)
    const parent = findPost(environment, body.parentId)
    if (parent?.threadId !== body.threadId) {
      throw notFound('Příspěvek neexistuje.')
    }
    addPost(environment, customer, { ...body, subjectId: parent.subjectId })
  },
  'PUT 1.0/discussion/post': (call) => {
    const { id, content, answerRequested } = call.read(changedPost)
    const post = findOwnPost(call, id)
    Object.assign(post, { content, answerRequested: answerRequested ?? post.answerRequested })
  },
  'POST 1.0/discussion/post/disable': (call) => {
    findOwnPost(call, call.read(z.object({ id: z.string() })).id).disabled = true
  },
  'POST 1.0/document/:documentId/changerequest': ({ environment, param, read }) => {
    read(report)
    if (!findPost(environment, param('documentId'))) {
      throw notFound('Příspěvek neexistuje.')
    }
  },
} satisfies Endpoints
