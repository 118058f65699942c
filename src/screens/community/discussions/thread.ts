import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { noteRecords } from '@/api/noteRecords'
import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import type {
  DiscussionPostBody,
  DiscussionPostDisableBody,
  DiscussionPostRecord,
  DiscussionReportBody,
} from '@/api/records/discussion'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { isDefined, sleep } from '@/core/presence'
import { PromiseStatus } from '@/core/results'
import { useApiInScreen } from '@/data/reading/useApi'
import { rereadDiscussions } from '@/shop/discussion/discussions'

/** The opening post, which holds the tree of its replies. */
export const useDiscussionThreadData = (threadId: string) => useApiInScreen(CACHED_API.DISCUSSION_THREAD, threadId)

const listPosts = (post: DiscussionPostRecord): DiscussionPostRecord[] => [
  post,
  ...getRecords(post.children).flatMap(listPosts),
]

/** How many replies a post has on all levels. A deleted one does not count, its replies do. */
export const getCommentsRow = (post: DiscussionPostRecord) =>
  listPosts(post).filter(
    (reply) => reply !== post && isDefined(reply.content) && isDefined(reply.parentId) && reply.disabled !== true,
  ).length

const rereadThread = async (subjectId: string, threadId: string) => {
  await reread(CACHED_API.DISCUSSION_THREAD, threadId)
  await rereadDiscussions(subjectId)
}

/** The shop accepts a reply a little sooner than it gives it out. */
const SHOWN_AFTER = 200

type CommentText = Pick<DiscussionPostBody, 'content' | 'answerRequested'>

/** Without `parentId` the thread itself is answered. */
export const useCommentDiscussion = (
  subjectId: string,
  { threadId, parentId }: Pick<DiscussionPostBody, 'threadId'> & { parentId?: string },
) => {
  const thread = useDiscussionThreadData(threadId)

  return async (text: CommentText) => {
    const data = { ...text, threadId, parentId: parentId || threadId }
    const isAdded = noteRecords(thread, (root) =>
      listPosts(root)
        .filter(({ editable, parentId, content }) => editable && parentId === data.parentId && content === data.content)
        .map(({ id }) => id),
    )
    const definition = { ...REQUEST_API.COMMENT_IN_DISCUSSION(), data }
    const result = await trySending(definition, 'Nepodařilo se odpovědět v diskuzi.', {
      isCreated: () => sleep(SHOWN_AFTER).then(isAdded),
    })
    if (result.status === PromiseStatus.SUCCESS) {
      await sleep(SHOWN_AFTER)
      await rereadThread(subjectId, threadId)
    }
    return result
  }
}

type PostChange = Pick<DiscussionPostRecord, 'id' | 'content' | 'answerRequested' | 'disabled'>

const changePost = (post: DiscussionPostRecord, change: PostChange): DiscussionPostRecord =>
  post.id === change.id
    ? { ...post, ...change }
    : { ...post, children: getRecords(post.children).map((reply) => changePost(reply, change)) }

const hasChange = (post: DiscussionPostRecord, change: PostChange) =>
  Object.entries(change).every(([name, value]) => post[name as keyof PostChange] === value)

/** Changes one post. The customer finds the change in the thread also when that cannot be read again. */
const useChangingPost = (subjectId: string, threadId: string) => {
  const { mutate } = useDiscussionThreadData(threadId)

  return async (definition: RequestApiDef, problem: string, change: PostChange) => {
    const isCreated = async () => {
      const root = await mutate()
      return !!root && listPosts(root).some((post) => hasChange(post, change))
    }
    const result = await trySending(definition, problem, { isCreated })
    if (result.status === PromiseStatus.SUCCESS) {
      await mutate((root) => root && changePost(root, change), { revalidate: false })
      await rereadThread(subjectId, threadId)
    }
    return result
  }
}

export const useEditDiscussion = (
  subjectId: string,
  { threadId, id }: Pick<DiscussionPostRecord, 'id' | 'threadId'>,
) => {
  const change = useChangingPost(subjectId, threadId)

  return (text: CommentText) => {
    const data = { ...text, id }
    return change({ ...REQUEST_API.EDIT_COMMENT_IN_DISCUSSION(), data }, 'Nepodařilo se upravit komentář.', data)
  }
}

export const useDisableComment = (subjectId: string, threadId: string) => {
  const change = useChangingPost(subjectId, threadId)

  return async (data?: DiscussionPostDisableBody) => {
    if (!data) {
      return { status: PromiseStatus.FAIL as const, error: 'Nedefinovaný příspěvek k smazání.' }
    }
    const definition = { ...REQUEST_API.DISABLE_COMMENT_IN_DISCUSSION(), data }
    return change(definition, 'Nepodařilo se smazat komentář.', { ...data, disabled: true })
  }
}

export const useReportDiscussion = (subjectId: string, documentId: string) => async (data: DiscussionReportBody) => {
  const definition = { ...REQUEST_API.REPORT_DISCUSSION(documentId), data }
  const result = await trySending(definition, 'Nepodařilo se nahlásit příspěvek.')
  if (result.status === PromiseStatus.SUCCESS) {
    await rereadDiscussions(subjectId)
  }
  return result
}
