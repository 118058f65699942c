import { zodResolver } from '@hookform/resolvers/zod'
import { useController } from 'react-hook-form'
import { StyleSheet } from 'react-native'
import { z } from 'zod'
import { type FormStart, useKeptForm } from '@/components/forms/drafts'
import { FormTextArea, useFormFields } from '@/components/forms/formFields'
import { REQUIRED_ERROR } from '@/components/forms/forms'
import { getEditButtonVariantAndText, getSendButtonVariantAndText } from '@/components/forms/submitting'
import { BlueBox } from '@/components/notices/boxes'
import { Template } from '@/components/page/Template'
import type { DiscussionSubject, ThreadInfo } from '@/navigation/routes'
import { AnswerRequest, SendButton } from '@/shop/discussion/formParts'
import { DiscussionProductContainer } from './DiscussionProductContainer'
import { DiscussionThreadParent } from './DiscussionThreadParent'

/** Here, blanks alone are a valid text. */
const CreateCommentSchema = z.object({ content: z.string().min(1, REQUIRED_ERROR), answerRequested: z.boolean() })

type CommentValues = z.infer<typeof CreateCommentSchema>

type CommentProps = {
  /** The subject of the draft and of the write. */
  subject: string
  /** The post that is answered or changed, shown above the field. */
  data: ThreadInfo & Partial<CommentValues>
  product: DiscussionSubject
  isInPlimMag?: boolean
  onSubmit: (values: CommentValues) => Promise<unknown>
}

type CommentFormProps = CommentProps & {
  isProductPressable?: boolean
  start: FormStart<CommentValues>
  getButton: typeof getSendButtonVariantAndText
  onBlueBoxPress?: () => void
}

const CommentForm = ({
  subject,
  data,
  product,
  isProductPressable,
  start,
  isInPlimMag = false,
  getButton,
  onSubmit,
  onBlueBoxPress,
}: CommentFormProps) => {
  const resolver = zodResolver(CreateCommentSchema)
  const { form, submit, isRunning } = useKeptForm(subject, { start, resolver, onSubmit })
  const fields = useFormFields(form)
  const answerRequest = useController({ control: form.control, name: 'answerRequested' }).field
  const [, buttonText] = getButton(false, isRunning)

  return (
    <Template fullscreen scrollable padding={{ top: 0 }}>
      <DiscussionProductContainer product={product} isInPlimMag={isInPlimMag} isPressable={isProductPressable} />
      <DiscussionThreadParent discussionThread={data} />
      {answerRequest.value && <BlueBox text="Požadovaná odpověď od Ryxshop" style={styles.notice} />}
      <FormTextArea fields={fields} name="content" label="Váš komentář" containerStyle={styles.text} />
      {!isInPlimMag && <AnswerRequest value={answerRequest.value} onChange={answerRequest.onChange} />}
      <SendButton
        text={buttonText}
        isSending={isRunning}
        onPress={submit}
        onBlueBoxPress={onBlueBoxPress}
        isInPlimMag={isInPlimMag}
      />
    </Template>
  )
}

/** Answers a post. */
export const AddComment = (props: CommentProps & { onBlueBoxPress: () => void }) => (
  <CommentForm
    {...props}
    start={{ empty: { content: '', answerRequested: false } }}
    getButton={getSendButtonVariantAndText}
  />
)

/** Changes a post of the customer's own. */
export const EditComment = (props: CommentProps) => {
  const { content = '', answerRequested = false } = props.data
  return (
    <CommentForm
      {...props}
      isProductPressable={props.isInPlimMag ?? false}
      start={{ saved: { content, answerRequested } }}
      getButton={getEditButtonVariantAndText}
    />
  )
}

const styles = StyleSheet.create({ notice: { marginTop: 0 }, text: { minHeight: 148 } })
