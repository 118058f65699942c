import { randomUUID } from 'node:crypto'
import type { DiscussionPostRecord, DiscussionThreadRecord } from '@/api/records/discussion'
import type { Account, Environment, Post } from '../Environment.ts'
import { createSamplePosts } from './sampleDiscussions.ts'

/** All posts of a product or an article, the oldest thread last. */
export const listPosts = (environment: Environment, subjectId: string): Post[] => {
  const known = environment.posts.get(subjectId) ?? createSamplePosts(environment, subjectId)
  environment.posts.set(subjectId, known)
  return known
}

const isOpening = ({ id, threadId }: Post) => id === threadId
const isLive = ({ disabled }: Post) => !disabled

/** A deleted opening post takes its thread from the list; those who wrote in it find it in their account. */
export const listThreads = (environment: Environment, subjectId: string): DiscussionThreadRecord[] => {
  const posts = listPosts(environment, subjectId)
  const product = environment.catalogue.products.get(subjectId)?.item
  return posts
    .filter((post) => isOpening(post) && isLive(post))
    .map((post) => ({
      id: post.id,
      title: post.title ?? '',
      content: post.content,
      alias: post.alias,
      avatar: post.avatar,
      createdDate: post.createdDate,
      rowsCount: posts.filter((other) => other.threadId === post.id && isLive(other)).length - 1,
      answerRequested: post.answerRequested,
      authorEmployee: post.authorEmployee,
      authorPlim: post.authorPlim,
      product: product && { name: product.name },
    }))
}

/** What a reader of the discussion can find there. */
export const countPosts = (environment: Environment, subjectId: string) =>
  listThreads(environment, subjectId).reduce((total, { rowsCount }) => total + 1 + rowsCount, 0)

/** The opening posts of the threads that a customer took part in, the oldest first. */
export const listThreadsWith = ({ posts }: Environment, author: Account) => {
  const all = [...posts.values()].flat()
  const threadIds = new Set(
    all.filter((post) => post.author === author && isLive(post)).map(({ threadId }) => threadId),
  )
  return all.filter(({ id }) => threadIds.has(id)).sort((one, other) => one.createdDate - other.createdDate)
}

export const createTree = (posts: Post[], post: Post, reader?: Account, parent?: Post): DiscussionPostRecord => ({
  id: post.id,
  threadId: post.threadId,
  parentId: post.parentId,
  title: posts.find(({ id }) => id === post.threadId)?.title,
  content: post.disabled ? undefined : post.content,
  alias: post.alias,
  avatar: post.avatar,
  createdDate: post.createdDate,
  editable: reader !== undefined && post.author === reader && !post.disabled,
  answerRequested: post.answerRequested,
  disabled: post.disabled,
  disabledParent: parent?.disabled ?? false,
  authorEmployee: post.authorEmployee,
  authorPlim: post.authorPlim,
  children: posts.filter(({ parentId }) => parentId === post.id).map((reply) => createTree(posts, reply, reader, post)),
})

type NewPost = Pick<Post, 'subjectId' | 'content' | 'answerRequested' | 'title'> & {
  threadId?: string
  parentId?: string
}

export const addPost = (environment: Environment, author: Account, { threadId, ...post }: NewPost) => {
  const id = randomUUID()
  const { alias, avatar, isEmployee } = author.data
  const added: Post = {
    ...post,
    id,
    threadId: threadId ?? id,
    alias,
    avatar,
    author,
    createdDate: environment.now(),
    authorEmployee: isEmployee,
    authorPlim: false,
    disabled: false,
    reports: [],
  }
  const posts = listPosts(environment, post.subjectId)
  environment.posts.set(post.subjectId, threadId === undefined ? [added, ...posts] : [...posts, added])
  return added
}

export const findPost = ({ posts }: Environment, id: string) =>
  [...posts.values()].flat().find((post) => post.id === id)
