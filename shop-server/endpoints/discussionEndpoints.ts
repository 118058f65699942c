import { z } from 'zod'
import type {
  DiscussionContributionRecord,
  DiscussionPostBody,
  DiscussionPostEditBody,
  DiscussionReportBody,
  NewThreadBody,
} from '@/api/records/discussion'
import type { CallContext, Endpoints } from '../Call.ts'
import { addPost, createTree, findPost, listPosts, listThreads, listThreadsWith } from '../community/discussions.ts'
import type { Post } from '../Environment.ts'
import { getPage } from '../paging.ts'
import { notFound, ShopFailure } from '../ShopFailure.ts'

const newThread: z.ZodType<NewThreadBody> = z.object({
  title: z.string().min(1).max(100),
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
  changeCause: z.enum([
    'INAPPROPRIATE_CONTENT',
    'INCORRECT_INFORMATION',
    'COPYRIGHT_PROTECTED_CONTENT',
    'DUPLICATE',
    'OTHER',
  ]),
  message: z.string().min(1),
  email: z.string().min(1),
})

const getPost = ({ environment }: CallContext, postId: string) => {
  const post = findPost(environment, postId)
  if (!post || post.disabled) {
    throw notFound('Příspěvek neexistuje.')
  }
  return post
}

const getOwnPost = (call: CallContext, postId: string) => {
  const post = getPost(call, postId)
  if (post.author !== call.customer) {
    throw new ShopFailure(403, 1030, 'Příspěvek napsal někdo jiný.')
  }
  return post
}

const checkSubject = ({ environment: { catalogue }, param }: CallContext) => {
  const subjectId = param('subjectId')
  if (!catalogue.products.has(subjectId) && !catalogue.sample.createArticle(subjectId)) {
    throw notFound('Diskuze neexistuje.')
  }
  return subjectId
}

/** Articles are always open to discussion. */
const checkOpen = ({ environment: { catalogue } }: CallContext, subjectId: string) => {
  const restriction = catalogue.getDetail(subjectId)?.product.discussionRestriction ?? 'ALLOW'
  if (restriction !== 'ALLOW') {
    throw new ShopFailure(403, 1030, 'Do této diskuze nelze přispívat.')
  }
}

const toContribution = ({ environment }: CallContext, thread: Post): DiscussionContributionRecord => {
  const { products, sample } = environment.catalogue
  const replies = listPosts(environment, thread.subjectId).filter(
    ({ id, threadId, disabled }) => threadId === thread.id && id !== thread.id && !disabled,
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

export const discussionEndpoints = {
  'GET 1.0/discussion/contributions/': (call) => {
    const threads = listThreadsWith(call.environment, call.customer)
    const page = getPage(call.query.has('DESC') ? threads.reverse() : threads, call.query)
    return { ...page, items: page.items.map((thread) => toContribution(call, thread)) }
  },
  'GET 1.0/discussion/:subjectId': (call) => getPage(listThreads(call.environment, checkSubject(call)), call.query),
  'GET 1.1/discussion/thread/:threadId': ({ environment, session, param }) => {
    const thread = findPost(environment, param('threadId'))
    if (!thread) {
      throw notFound('Diskuze neexistuje.')
    }
    return createTree(listPosts(environment, thread.subjectId), thread, session.account)
  },
  'POST 1.0/discussion/thread/:subjectId': (call) => {
    const { title, content, answerRequested } = call.read(newThread)
    const subjectId = checkSubject(call)
    checkOpen(call, subjectId)
    addPost(call.environment, call.customer, { subjectId, title, content, answerRequested })
  },
  'POST 1.0/discussion/post': (call) => {
    const body = call.read(newPost)
    const { subjectId, threadId } = getPost(call, body.parentId)
    if (threadId !== body.threadId) {
      throw notFound('Příspěvek neexistuje.')
    }
    checkOpen(call, subjectId)
    addPost(call.environment, call.customer, { ...body, subjectId })
  },
  'PUT 1.0/discussion/post': (call) => {
    const { id, content, answerRequested } = call.read(changedPost)
    const post = getOwnPost(call, id)
    Object.assign(post, { content, answerRequested: answerRequested ?? post.answerRequested })
  },
  'POST 1.0/discussion/post/disable': (call) => {
    getOwnPost(call, call.read(z.object({ id: z.string() })).id).disabled = true
  },
  'POST 1.0/document/:documentId/changerequest': (call) => {
    const { customer } = call
    getPost(call, call.param('documentId')).reports.push({ ...call.read(report), login: customer.login })
  },
} satisfies Endpoints
