import { zodResolver } from '@hookform/resolvers/zod'
import { useController, useForm } from 'react-hook-form'
import { z } from 'zod'
import { FormTextArea, FormTextInput, useFormFields } from '@/components/inputs/formFields'
import { REQUIRED_ERROR } from '@/components/inputs/forms'
import { useSingleRun } from '@/core/useSingleRun'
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

export type NewDiscussionFormOptions = {
  /** Gets the way to empty the fields too. */
  onSubmit: (values: NewDiscussionValues, reset: () => void) => Promise<unknown>
  /** Asks a guest to sign in. */
  onBlueBoxPress: () => void
  isInPlimMag?: boolean
}

/** Belongs to the page or dialog, and so outlives the fields while those are hidden. */
export const useNewDiscussionForm = ({ onSubmit, ...look }: NewDiscussionFormOptions) => {
  const form = useForm({
    defaultValues: InitialCreateDiscussionValues,
    resolver: zodResolver(CreateDiscussionSchema),
  })
  const fields = useFormFields(form)
  const answerRequest = useController({ control: form.control, name: 'answerRequested' }).field
  const { run: submit, isRunning } = useSingleRun(form.handleSubmit((values) => onSubmit(values, form.reset)))

  return { ...look, fields, answerRequest, submit, isRunning }
}

type NewDiscussionFormProps = ReturnType<typeof useNewDiscussionForm> & { contentLabel: string }

/** Opens a thread. */
export const NewDiscussionForm = ({
  fields,
  answerRequest,
  submit,
  isRunning,
  onBlueBoxPress,
  isInPlimMag = false,
  contentLabel,
}: NewDiscussionFormProps) => (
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
