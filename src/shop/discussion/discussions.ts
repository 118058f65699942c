import { create } from 'zustand'
import { CACHED_API, inBackground } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { defaultPageable } from '@/api/paging'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { NewThreadBody } from '@/api/records/discussion'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { PromiseStatus } from '@/core/results'
import { holdsWords } from '@/core/texts'
import { readFromShop } from '@/data/reading/readFromShop'
import { useGettingKey, useInfiniteApiSimple } from '@/data/reading/useInfiniteApi'

// A discussion belongs to a subject: a product or an article of the magazine. The shop tells their ids apart.

export const useDiscussionData = (subjectId: string) =>
  useInfiniteApiSimple(
    useGettingKey(defaultPageable, CACHED_API.PRODUCT_DETAIL_DISCUSSION, subjectId),
    // Discussions stand far down on a page: the next page must not wait for them.
    inBackground(CACHED_API.PRODUCT_DETAIL_DISCUSSION),
  )

/** Reads the lists that show or count the comments of a subject. It never fails, and nobody has to wait for it. */
export const rereadDiscussions = async (subjectId: string) => {
  await reread(CACHED_API.PRODUCT_DETAIL_DISCUSSION, undefined, subjectId)
  // Nobody waits for these: the product's page and the account are covered by the present page.
  void reread(CACHED_API.PRODUCTS, subjectId)
  void reread(CACHED_API.DISCUSSION_CONTRIBUTIONS)
}

const useNewTopics = create<Partial<Record<string, number>>>()(() => ({}))

/** Grows with each topic that is opened here under the subject. The newest one stands on the first page of its list. */
export const useNewTopicsCount = (subjectId: string) => useNewTopics((counts) => counts[subjectId] ?? 0)

export const getTopicSubject = (subjectId: string) => `topic ${subjectId}`

export const useCreateDiscussion = (subjectId: string) => async (thread: Omit<NewThreadBody, 'stockItemId'>) => {
  const definition = { ...REQUEST_API.CREATE_DISCUSSION(subjectId), data: { ...thread, stockItemId: subjectId } }

  const result = await trySending(definition, 'Nepodařilo se vytvořit diskuzi.', {
    subject: getTopicSubject(subjectId),
    created: {
      findIds: async () => {
        const { items } = await readFromShop(CACHED_API.PRODUCT_DETAIL_DISCUSSION, defaultPageable, subjectId)
        return getRecords(items).flatMap((topic) => (holdsWords(topic, thread) ? topic.id : []))
      },
    },
  })
  if (result.status === PromiseStatus.SUCCESS) {
    useNewTopics.setState((counts) => ({ [subjectId]: (counts[subjectId] ?? 0) + 1 }))
    void rereadDiscussions(subjectId)
  }
  return result
}
