import type { Environment } from '../Environment.ts'
import { pick, REPLY_TEXTS, THREAD_TEXTS } from './communityTexts.ts'
import { addPost, listPosts } from './discussions.ts'
import { findMostDiscussed } from './sampleDiscussions.ts'

const HOUR = 3_600_000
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
