import { zodResolver } from '@hookform/resolvers/zod'
import { useController } from 'react-hook-form'
import { z } from 'zod'
import { useKeptForm } from '@/components/forms/drafts'
import { FormTextArea, FormTextInput, useFormFields } from '@/components/forms/formFields'
import { REQUIRED_ERROR } from '@/components/forms/forms'
import { getTopicSubject } from './discussions'
import { AnswerRequest, SendButton } from './formParts'

/** Blanks alone say nothing; otherwise the text is sent as it was written. */
const requiredText = z.string().refine((text) => text.trim() !== '', REQUIRED_ERROR)

export const CreateDiscussionSchema = z.object({
  title: requiredText,
  content: requiredText,
  answerRequested: z.boolean(),
})

export const InitialCreateDiscussionValues = { title: '', content: '', answerRequested: false }

type NewDiscussionValues = z.infer<typeof CreateDiscussionSchema>

export type NewDiscussionFormProps = {
  /** The product or the article. */
  subjectId: string
  contentLabel: string
  onSubmit: (values: NewDiscussionValues) => Promise<unknown>
  /** Asks a guest to sign in. */
  onBlueBoxPress: () => void
  isInPlimMag?: boolean
}

/** Opens a thread. */
export const NewDiscussionForm = ({
  subjectId,
  contentLabel,
  onSubmit,
  onBlueBoxPress,
  isInPlimMag = false,
}: NewDiscussionFormProps) => {
  const { form, submit, isRunning } = useKeptForm(getTopicSubject(subjectId), {
    start: { empty: InitialCreateDiscussionValues },
    resolver: zodResolver(CreateDiscussionSchema),
    onSubmit,
  })
  const fields = useFormFields(form)
  const answerRequest = useController({ control: form.control, name: 'answerRequested' }).field

  return (
    <>
      <FormTextInput
        fields={fields}
        name="title"
        label="Název"
        maxLength={100}
        isErrorLate
        testID="testIDdiscussionTitleInNewDiscussion"
      />
      <FormTextArea
        fields={fields}
        name="content"
        label={contentLabel}
        isErrorLate
        testID="testIDdiscussionContentInNewDiscussion"
      />
      {!isInPlimMag && (
        <AnswerRequest
          value={answerRequest.value}
          onChange={answerRequest.onChange}
          testID="testIDryxFeedbackInNewDiscussion"
        />
      )}
      <SendButton
        text="Vložit"
        isSending={isRunning}
        onPress={submit}
        onBlueBoxPress={onBlueBoxPress}
        isInPlimMag={isInPlimMag}
        testID="testIDsubmitNewDiscussion"
      />
    </>
  )
}
