import { CACHED_API } from '@/api/CACHED_API'
import { defaultPageable, type SortDirection } from '@/api/paging'
import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import type {
  DiscussionPostBody,
  DiscussionPostEditBody,
  DiscussionReportBody,
  NewThreadBody,
} from '@/api/records/discussion'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { sleep } from '@/core/presence'
import { PromiseStatus } from '@/core/results'
import { useApiInScreen } from '@/data/useApi'
import { useGettingKey, useInfiniteApi, useInfiniteApiSimple } from '@/data/useInfiniteApi'

// A discussion belongs to a subject: a product or an article of the magazine. The shop tells their ids apart.

export const useDiscussionData = (subjectId: string, pageable = defaultPageable) =>
  useInfiniteApiSimple(
    useGettingKey(pageable, CACHED_API.PRODUCT_DETAIL_DISCUSSION, subjectId),
    CACHED_API.PRODUCT_DETAIL_DISCUSSION,
  )

/** The opening post, which holds the tree of its replies. */
export const useDiscussionThreadData = (threadId: string) => useApiInScreen(CACHED_API.DISCUSSION_THREAD, threadId)

/** The threads that the customer took part in. */
export const useDiscussionContributionsData = (pageable = defaultPageable, order: SortDirection = 'ASC') =>
  useInfiniteApi(
    useGettingKey(pageable, CACHED_API.DISCUSSION_CONTRIBUTIONS, order),
    CACHED_API.DISCUSSION_CONTRIBUTIONS,
  )

const rereadThreads = (subjectId: string) => reread(CACHED_API.PRODUCT_DETAIL_DISCUSSION, undefined, subjectId)

/** What is read again is there when the customer learns of the success. */
const sendAndReread = async (definition: RequestApiDef, problem: string, rereadChanged: () => Promise<unknown>) => {
  const result = await trySending(definition, problem)
  if (result.status === PromiseStatus.SUCCESS) {
    await rereadChanged()
  }
  return result
}

export const useCreateDiscussion = (subjectId: string) => (data: NewThreadBody) =>
  sendAndReread({ ...REQUEST_API.CREATE_DISCUSSION(subjectId), data }, 'Nepodařilo se vytvořit diskuzi.', () =>
    rereadThreads(subjectId),
  )

export const useCommentDiscussion = (subjectId: string, threadId: string) => (data: DiscussionPostBody) =>
  sendAndReread({ ...REQUEST_API.COMMENT_IN_DISCUSSION(), data }, 'Nepodařilo se odpovědět v diskuzi.', async () => {
    // The shop accepts a reply a little sooner than it gives it out.
    await sleep(200)
    await reread(CACHED_API.DISCUSSION_THREAD, threadId)
    await rereadThreads(subjectId)
  })

export const useEditDiscussion = (subjectId: string) => (data: DiscussionPostEditBody) =>
  sendAndReread({ ...REQUEST_API.EDIT_COMMENT_IN_DISCUSSION(), data }, 'Nepodařilo se upravit komentář.', async () => {
    await reread(CACHED_API.DISCUSSION_THREAD)
    await rereadThreads(subjectId)
  })

export const useReportDiscussion = (subjectId: string, documentId: string) => (data: DiscussionReportBody) =>
  sendAndReread({ ...REQUEST_API.REPORT_DISCUSSION(documentId), data }, 'Nepodařilo se nahlásit příspěvek.', () =>
    rereadThreads(subjectId),
  )
