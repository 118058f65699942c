import { zodResolver } from '@hookform/resolvers/zod'
import { useController, useForm } from 'react-hook-form'
import { StyleSheet } from 'react-native'
import { z } from 'zod'
import type { SendResult } from '@/api/trySending'
import { FormTextArea, useFormFields } from '@/components/inputs/formFields'
import { REQUIRED_ERROR } from '@/components/inputs/forms'
import { BlueBox } from '@/components/notices/boxes'
import { Template } from '@/components/page/Template'
import { Popup } from '@/core/Popup'
import { handleResponse } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import type { DiscussionSubject, ThreadInfo } from '@/navigation/routes'
import { AnswerRequest, SendButton } from '@/shop/discussion/formParts'
import { useLeaving } from '@/shop/signIn/formPage'
import { DiscussionProductContainer } from './DiscussionProductContainer'
import { DiscussionThreadParent } from './DiscussionThreadParent'

/** Here blanks are a text too. */
const CreateCommentSchema = z.object({ content: z.string().min(1, REQUIRED_ERROR), answerRequested: z.boolean() })

type CommentValues = z.infer<typeof CreateCommentSchema>

type CommentFormProps = {
  /** Stands above the text. */
  data: ThreadInfo
  product: DiscussionSubject
  isProductPressable?: boolean
  initialValues: CommentValues
  isInPlimMag: boolean
  getButton: (isDone: boolean, isSending: boolean) => readonly [unknown, text: string]
  onSubmit: (values: CommentValues) => Promise<SendResult>
}

/** Writes a comment, and leads back to the thread when it is sent. */
export const CommentForm = ({
  data,
  product,
  isProductPressable,
  initialValues,
  isInPlimMag,
  getButton,
  onSubmit,
}: CommentFormProps) => {
  const leave = useLeaving()
  const form = useForm({ defaultValues: initialValues, resolver: zodResolver(CreateCommentSchema) })
  const fields = useFormFields(form)
  const answerRequest = useController({ control: form.control, name: 'answerRequested' }).field
  const { run: submit, isRunning } = useSingleRun(
    form.handleSubmit(async (values) => handleResponse(await onSubmit(values), leave, Popup.show)),
  )
  const [, buttonText] = getButton(false, isRunning)

  return (
    <Template fullscreen scrollable padding={{ top: 0 }}>
      <DiscussionProductContainer product={product} isInPlimMag={isInPlimMag} isPressable={isProductPressable} />
      <DiscussionThreadParent discussionThread={data} />
      {answerRequest.value && <BlueBox text="Požadovaná odpověď od Ryxshop" style={styles.notice} />}
      <FormTextArea fields={fields} name="content" label="Váš komentář" containerStyle={styles.text} />
      {!isInPlimMag && <AnswerRequest value={answerRequest.value} onChange={answerRequest.onChange} />}
      <SendButton text={buttonText} isSending={isRunning} onPress={submit} isInPlimMag={isInPlimMag} />
    </Template>
  )
}

const styles = StyleSheet.create({ notice: { marginTop: 0 }, text: { minHeight: 148 } })
