import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { noteRecords } from '@/api/noteRecords'
import { defaultPageable } from '@/api/paging'
import { REQUEST_API } from '@/api/REQUEST_API'
import type { NewThreadBody } from '@/api/records/discussion'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { PromiseStatus } from '@/core/results'
import { useGettingKey, useInfiniteApiSimple } from '@/data/reading/useInfiniteApi'

// A discussion belongs to a subject: a product or an article of the magazine. The shop tells their ids apart.

export const useDiscussionData = (subjectId: string) =>
  useInfiniteApiSimple(
    useGettingKey(defaultPageable, CACHED_API.PRODUCT_DETAIL_DISCUSSION, subjectId),
    CACHED_API.PRODUCT_DETAIL_DISCUSSION,
  )

/** Reads the lists that show or count the comments of a subject. It never fails. */
export const rereadDiscussions = async (subjectId: string) => {
  await reread(CACHED_API.PRODUCT_DETAIL_DISCUSSION, undefined, subjectId)
  // The product's page and the account lie further back: nobody waits for them.
  void reread(CACHED_API.PRODUCTS, subjectId)
  void reread(CACHED_API.DISCUSSION_CONTRIBUTIONS)
}

export const useCreateDiscussion = (subjectId: string) => {
  const discussions = useDiscussionData(subjectId)

  return async (thread: Omit<NewThreadBody, 'stockItemId'>) => {
    const definition = { ...REQUEST_API.CREATE_DISCUSSION(subjectId), data: { ...thread, stockItemId: subjectId } }
    const result = await trySending(definition, 'Nepodařilo se vytvořit diskuzi.', {
      isCreated: noteRecords(discussions, (pages) =>
        pages
          .flatMap((page) => getRecords(page?.items))
          .filter(({ title, content }) => title === thread.title && content === thread.content)
          .map(({ id }) => id),
      ),
    })
    if (result.status === PromiseStatus.SUCCESS) {
      await rereadDiscussions(subjectId)
    }
    return result
  }
}
