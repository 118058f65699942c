import { CACHED_API } from '@/api/CACHED_API'
import { getRecords } from '@/api/getRecords'
import { REQUEST_API, type RequestApiDef } from '@/api/REQUEST_API'
import type { DiscussionPostBody, DiscussionPostRecord, DiscussionReportBody } from '@/api/records/discussion'
import { reread } from '@/api/reread'
import { trySending } from '@/api/trySending'
import { isDefined, sleep } from '@/core/presence'
import { PromiseStatus } from '@/core/results'
import { holdsWords, mergeEdit } from '@/core/texts'
import { getKnown, readFromShop } from '@/data/reading/readFromShop'
import { useApiInScreen } from '@/data/reading/useApi'
import { sendChange } from '@/data/sendChange'
import { rereadDiscussions } from '@/shop/discussion/discussions'

/** The opening post, which holds the tree of its replies. */
export const useDiscussionThreadData = (threadId: string) => useApiInScreen(CACHED_API.DISCUSSION_THREAD, threadId)

const listPosts = (post: DiscussionPostRecord): DiscussionPostRecord[] => [
  post,
  ...getRecords(post.children).flatMap(listPosts),
]

/** A post as it now stands in its thread. */
export const usePost = ({ threadId, id }: Pick<DiscussionPostRecord, 'threadId' | 'id'>) => {
  const root = useDiscussionThreadData(threadId).data
  return root && listPosts(root).find((post) => post.id === id)
}

/** How many replies a post has on all levels. A deleted one does not count, its replies do. */
export const getCommentsRow = (post: DiscussionPostRecord) =>
  listPosts(post).filter(
    (reply) => reply !== post && isDefined(reply.content) && isDefined(reply.parentId) && reply.disabled !== true,
  ).length

/** The shop's answers show a new reply only a moment after it was accepted. */
const SHOWN_AFTER = 200

/** The caller waits for the thread only, not for the lists that show or count its posts. */
const rereadThread = async (subjectId: string, threadId: string) => {
  await sleep(SHOWN_AFTER)
  await reread(CACHED_API.DISCUSSION_THREAD, threadId)
  void rereadDiscussions(subjectId)
}

const replacePost = (post: DiscussionPostRecord, changed: DiscussionPostRecord): DiscussionPostRecord =>
  post.id === changed.id
    ? changed
    : { ...post, children: getRecords(post.children).map((reply) => replacePost(reply, changed)) }

type CommentText = Pick<DiscussionPostBody, 'content' | 'answerRequested'>
type AnsweredPost = Pick<DiscussionPostBody, 'threadId'> & { parentId?: string }

/** Without `parentId` the thread itself is answered. */
const getAnsweredId = ({ threadId, parentId }: AnsweredPost) => parentId || threadId

export const getReplySubject = (post: AnsweredPost) => `reply ${getAnsweredId(post)}`

export const useCommentDiscussion = (subjectId: string, answered: AnsweredPost) => async (text: CommentText) => {
  const { threadId } = answered
  const data = { ...text, threadId, parentId: getAnsweredId(answered) }
  const isThis = (post: DiscussionPostRecord) => post.editable && holdsWords(post, { ...text, parentId: data.parentId })

  const result = await trySending(
    { ...REQUEST_API.COMMENT_IN_DISCUSSION(), data },
    'Nepodařilo se odpovědět v diskuzi.',
    {
      subject: getReplySubject(answered),
      created: {
        findIds: async () => {
          await sleep(SHOWN_AFTER)
          const thread = await readFromShop(CACHED_API.DISCUSSION_THREAD, threadId)
          return listPosts(thread).flatMap((post) => (isThis(post) ? post.id : []))
        },
      },
    },
  )
  if (result.status === PromiseStatus.SUCCESS) {
    await rereadThread(subjectId, threadId)
  }
  return result
}

type PostChange = Pick<DiscussionPostRecord, 'id' | 'content' | 'answerRequested' | 'disabled'>

const sendPostChange = async (
  { subjectId, threadId, subject }: { subjectId: string; threadId: string; subject: string },
  definition: RequestApiDef,
  problem: string,
  change: PostChange,
) => {
  const findPost = (thread?: DiscussionPostRecord) => thread && listPosts(thread).find(({ id }) => id === change.id)
  const before = findPost(getKnown(CACHED_API.DISCUSSION_THREAD, threadId))
  const edit = (thread: DiscussionPostRecord) => {
    const post = findPost(thread)
    const edited = post && mergeEdit(post, before ?? post, { ...(before ?? post), ...change })
    return edited && replacePost(thread, edited)
  }
  const read = [CACHED_API.DISCUSSION_THREAD, threadId] as const
  const result = await sendChange(definition, problem, read, edit, { subject })
  if (result.status === PromiseStatus.SUCCESS) {
    void rereadThread(subjectId, threadId)
  }
  return result
}

export const getPostSubject = ({ id }: Pick<DiscussionPostRecord, 'id'>) => `post ${id}`

export const useEditDiscussion =
  (subjectId: string, { threadId, id }: Pick<DiscussionPostRecord, 'id' | 'threadId'>) =>
  (text: CommentText) => {
    const data = { ...text, id }
    const definition = { ...REQUEST_API.EDIT_COMMENT_IN_DISCUSSION(), data }
    const place = { subjectId, threadId, subject: getPostSubject(data) }
    return sendPostChange(place, definition, 'Nepodařilo se upravit komentář.', data)
  }

export const getDeletionSubject = (id: string) => `deletion ${id}`

export const useDisableComment = (subjectId: string, threadId: string) => async (id?: string) => {
  if (!id) {
    return { status: PromiseStatus.FAIL as const, error: 'Nedefinovaný příspěvek k smazání.' }
  }
  const definition = { ...REQUEST_API.DISABLE_COMMENT_IN_DISCUSSION(), data: { id } }
  const place = { subjectId, threadId, subject: getDeletionSubject(id) }
  return sendPostChange(place, definition, 'Nepodařilo se smazat komentář.', { id, disabled: true })
}

export const getReportSubject = (documentId: string) => `report ${documentId}`

export const useReportDiscussion = (subjectId: string, documentId: string) => async (data: DiscussionReportBody) => {
  const definition = { ...REQUEST_API.REPORT_DISCUSSION(documentId), data }
  const result = await trySending(definition, 'Nepodařilo se nahlásit příspěvek.', {
    subject: getReportSubject(documentId),
  })
  if (result.status === PromiseStatus.SUCCESS) {
    void rereadDiscussions(subjectId)
  }
  return result
}
