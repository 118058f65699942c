import type { RootStackParamList, ScreenProps } from '@/navigation/routes'
import { useFormPage } from '../useFormPage'
import { AddComment, EditComment } from './CommentForm'
import { getPostSubject, getReplySubject, useCommentDiscussion, useEditDiscussion, usePost } from './thread'

type AddCommentProps = RootStackParamList['RootAddCommentDiscussion'] & { isInPlimMag?: boolean }

const AddCommentPage = ({ product, threadInfo, isInPlimMag }: AddCommentProps) => {
  const comment = useCommentDiscussion(product.id, threadInfo)
  return (
    <AddComment
      subject={getReplySubject(threadInfo)}
      data={threadInfo}
      product={product}
      isInPlimMag={isInPlimMag}
      {...useFormPage(comment)}
    />
  )
}

type EditCommentProps = RootStackParamList['RootEditCommentDiscussion'] & { isInPlimMag?: boolean }

const EditCommentPage = ({ product, threadInfo, isInPlimMag }: EditCommentProps) => {
  const { onSubmit } = useFormPage(useEditDiscussion(product.id, threadInfo))
  // An earlier change may have been saved since the page below passed the post on.
  const known = usePost(threadInfo)
  return (
    <EditComment
      subject={getPostSubject(threadInfo)}
      data={known ?? threadInfo}
      product={product}
      isInPlimMag={isInPlimMag}
      onSubmit={onSubmit}
    />
  )
}

export const AddCommentDiscussionPage = ({ route }: ScreenProps<'RootAddCommentDiscussion'>) => (
  <AddCommentPage {...route.params} />
)
export const AddCommentMagDiscussionPage = ({ route }: ScreenProps<'RootMagAddCommentDiscussion'>) => (
  <AddCommentPage {...route.params} isInPlimMag />
)
export const EditCommentDiscussionPage = ({ route }: ScreenProps<'RootEditCommentDiscussion'>) => (
  <EditCommentPage {...route.params} />
)
export const EditCommentMagDiscussionPage = ({ route }: ScreenProps<'RootMagEditCommentDiscussion'>) => (
  <EditCommentPage {...route.params} isInPlimMag />
)
