import { getEditButtonVariantAndText, getSendButtonVariantAndText } from '@/components/inputs/submitting'
import type { RootStackParamList, ScreenProps } from '@/navigation/routes'
import { CommentForm } from './CommentForm'
import { useCommentDiscussion, useEditDiscussion } from './thread'

type AddCommentProps = RootStackParamList['RootAddCommentDiscussion'] & { isInPlimMag?: boolean }

const AddComment = ({ product, threadInfo, isInPlimMag = false }: AddCommentProps) => {
  const { threadId } = threadInfo
  const parentId = threadInfo.parentId || threadId
  const comment = useCommentDiscussion(product.id, threadId)

  return (
    <CommentForm
      data={threadInfo}
      product={product}
      initialValues={{ content: '', answerRequested: false }}
      isInPlimMag={isInPlimMag}
      getButton={getSendButtonVariantAndText}
      onSubmit={(values) => comment({ ...values, threadId, parentId })}
    />
  )
}

type EditCommentProps = RootStackParamList['RootEditCommentDiscussion'] & { isInPlimMag?: boolean }

const EditComment = ({ product, threadInfo, isInPlimMag = false }: EditCommentProps) => {
  const { id, threadId, content = '', answerRequested = false } = threadInfo
  const edit = useEditDiscussion(product.id, threadId)

  return (
    <CommentForm
      data={threadInfo}
      product={product}
      isProductPressable={isInPlimMag}
      initialValues={{ content, answerRequested }}
      isInPlimMag={isInPlimMag}
      getButton={getEditButtonVariantAndText}
      onSubmit={(values) => edit({ ...values, id })}
    />
  )
}

export const AddCommentDiscussionPage = ({ route }: ScreenProps<'RootAddCommentDiscussion'>) => (
  <AddComment {...route.params} />
)
export const AddCommentMagDiscussionPage = ({ route }: ScreenProps<'RootMagAddCommentDiscussion'>) => (
  <AddComment {...route.params} isInPlimMag />
)
export const EditCommentDiscussionPage = ({ route }: ScreenProps<'RootEditCommentDiscussion'>) => (
  <EditComment {...route.params} />
)
export const EditCommentMagDiscussionPage = ({ route }: ScreenProps<'RootMagEditCommentDiscussion'>) => (
  <EditComment {...route.params} isInPlimMag />
)
