import type { Environment, Post } from '../Environment.ts'
import { OWN_HOST } from '../ownHost.ts'
import { PEOPLE, pick, REPLY_TEXTS, THREAD_TEXTS } from './communityTexts.ts'

const HOUR = 3_600_000

/** The most discussed product has so many threads, and its newest one so many replies. */
const THREADS = 33
const REPLIES = 500
/** How deep the replies lie, one after another; then it begins anew. */
const DEPTHS = [1, 2, 3, 4, 4, 2, 3, 1, 1, 2]

const pickAuthor = (number: number) => {
  const alias = pick(PEOPLE, number)
  return { alias, authorPlim: alias === 'sovicka' }
}

const getSeed = (text: string) => [...text].reduce((sum, letter) => sum + (letter.codePointAt(0) ?? 0), 0)

type Thread = { subjectId: string; number: number; seed: number; createdDate: number }

const createOpening = ({ subjectId, number, seed, createdDate }: Thread): Post => {
  const { title, content } = pick(THREAD_TEXTS, seed + number)
  const id = `DIS.${subjectId}.${number}`
  return {
    id,
    threadId: id,
    subjectId,
    title,
    content,
    ...pickAuthor(seed + number),
    avatar: number % 3 === 1 ? `${OWN_HOST}/obrazek/osoba/${(seed + number) % 9}` : undefined,
    createdDate,
    answerRequested: false,
    authorEmployee: false,
    disabled: false,
    reports: [],
  }
}

const createReply = (parent: Post, index: number, seed: number, content: string): Post => ({
  ...parent,
  id: `${parent.threadId}.${index}`,
  parentId: parent.id,
  title: undefined,
  content,
  ...pickAuthor(seed + index + 1),
  avatar: index % 4 === 3 ? `${OWN_HOST}/obrazek/osoba/${(seed + index) % 9}` : undefined,
  createdDate: parent.createdDate + HOUR,
  authorEmployee: index === 0,
  disabled: false,
  reports: [],
})

const createThread = (thread: Thread): Post[] => {
  const opening = createOpening(thread)
  const { replies } = pick(THREAD_TEXTS, thread.seed + thread.number)
  const posts = [opening]
  for (const [index, content] of replies.entries()) {
    // Every second reply answers the one before it.
    const parent = index % 2 === 0 ? opening : (posts.at(-1) ?? opening)
    posts.push(createReply(parent, index, thread.seed + thread.number, content))
  }
  return posts
}

/** Replies four levels deep, some of them deleted. */
const createLongThread = (thread: Thread): Post[] => {
  const opening = createOpening(thread)
  const lastAt = [opening]
  const posts = [opening]
  for (let index = 0; index < REPLIES; index += 1) {
    const depth = DEPTHS[index % DEPTHS.length] ?? 1
    const reply = createReply(lastAt[depth - 1] ?? opening, index, thread.seed, pick(REPLY_TEXTS, index * 3 + depth))
    posts.push({ ...reply, createdDate: opening.createdDate + index * 1000, disabled: index % 11 === 1 })
    lastAt[depth] = reply
  }
  return posts
}

export const findMostDiscussed = ({ catalogue }: Environment) =>
  catalogue.productsOfCategory.get('notebooky')?.find(({ item }) => item.sellingState === 'SALEABLE')?.item.id

/** The posts are the same at every start of the shop. */
export const createSamplePosts = (environment: Environment, subjectId: string): Post[] => {
  const seed = getSeed(subjectId)
  const isMostDiscussed = subjectId === findMostDiscussed(environment)
  return Array.from({ length: isMostDiscussed ? THREADS : seed % 5 }, (_, number) => {
    const createdDate = environment.opened - (number * 90 + (seed % 50) + 20) * HOUR
    const create = isMostDiscussed && number === 0 ? createLongThread : createThread
    return create({ subjectId, number, seed, createdDate })
  }).flat()
}
