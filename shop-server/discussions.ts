import { randomUUID } from 'node:crypto'
import type { DiscussionPostRecord, DiscussionThreadRecord } from '@/api/records/discussion'
import { PEOPLE, pick, THREAD_TEXTS } from './communityTexts.ts'
import type { Account, Environment } from './Environment.ts'

const HOUR = 3_600_000

export type Post = {
  id: string
  threadId: string
  parentId?: string
  /** The product or the article that the thread belongs to. */
  subjectId: string
  title?: string
  content: string
  alias: string
  avatar?: string
  author?: Account
  createdDate: number
  answerRequested: boolean
  authorEmployee: boolean
  disabled: boolean
}

const createSampleThread = ({ opened }: Environment, subjectId: string, seed: number, number: number): Post[] => {
  const { title, content, replies } = pick(THREAD_TEXTS, seed + number)
  const threadId = `DIS.${subjectId}.${number}`
  const createdDate = opened - (number * 90 + (seed % 50) + 20) * HOUR
  const common = { threadId, subjectId, answerRequested: false, disabled: false }

  return [
    { ...common, id: threadId, title, content, alias: pick(PEOPLE, seed + number), createdDate, authorEmployee: false },
    ...replies.map((reply, index) => ({
      ...common,
      id: `${threadId}.${index}`,
      // Every second reply answers the one before it.
      parentId: index % 2 === 0 ? threadId : `${threadId}.${index - 1}`,
      content: reply,
      alias: pick(PEOPLE, seed + number + index + 1),
      createdDate: createdDate + (index + 1) * HOUR,
      authorEmployee: index === 0,
    })),
  ]
}

const getSeed = (text: string) => [...text].reduce((sum, letter) => sum + (letter.codePointAt(0) ?? 0), 0)

/** All posts of a product or an article, the oldest thread last. */
export const listPosts = (environment: Environment, subjectId: string): Post[] => {
  const seed = getSeed(subjectId)
  const known =
    environment.posts.get(subjectId) ??
    Array.from({ length: seed % 5 }, (_, number) => createSampleThread(environment, subjectId, seed, number)).flat()
  environment.posts.set(subjectId, known)
  return known
}

const isOpening = ({ id, threadId }: Post) => id === threadId

export const listThreads = (posts: Post[]): DiscussionThreadRecord[] =>
  posts.filter(isOpening).map((post) => ({
    id: post.id,
    title: post.title ?? '',
    content: post.content,
    alias: post.alias,
    avatar: post.avatar,
    createdDate: post.createdDate,
    rowsCount: posts.filter(({ threadId, disabled }) => threadId === post.id && !disabled).length - 1,
    answerRequested: post.answerRequested,
    authorEmployee: post.authorEmployee,
    authorPlim: false,
  }))

export const createTree = (posts: Post[], post: Post, reader?: Account): DiscussionPostRecord => ({
  id: post.id,
  threadId: post.threadId,
  parentId: post.parentId,
  title: post.title,
  content: post.disabled ? undefined : post.content,
  alias: post.alias,
  avatar: post.avatar,
  createdDate: post.createdDate,
  editable: reader !== undefined && post.author === reader,
  answerRequested: post.answerRequested,
  disabled: post.disabled,
  disabledParent: posts.some(({ id, disabled }) => id === post.parentId && disabled),
  authorEmployee: post.authorEmployee,
  authorPlim: false,
  children: posts.filter(({ parentId }) => parentId === post.id).map((reply) => createTree(posts, reply, reader)),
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
    disabled: false,
  }
  const posts = listPosts(environment, post.subjectId)
  environment.posts.set(post.subjectId, threadId === undefined ? [added, ...posts] : [...posts, added])
}

export const findPost = ({ posts }: Environment, id: string) =>
  [...posts.values()].flat().find((post) => post.id === id)
