import { zodResolver } from '@hookform/resolvers/zod'
import { useController, useForm } from 'react-hook-form'
import { z } from 'zod'
import { FormTextArea, FormTextInput, useFormFields } from '@/components/inputs/formFields'
import { REQUIRED_ERROR } from '@/components/inputs/forms'
import { Popup } from '@/core/Popup'
import { handleResponse } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useCreateDiscussion } from './discussions'
import { AnswerRequest, SendButton } from './formParts'

/** Blanks alone say nothing; otherwise the text is sent as it was written. */
const requiredText = z.string().refine((text) => text.trim() !== '', REQUIRED_ERROR)

export const CreateDiscussionSchema = z.object({
  title: requiredText,
  content: requiredText,
  answerRequested: z.boolean(),
})

export const InitialCreateDiscussionValues = { title: '', content: '', answerRequested: false }

/** Belongs to the page or dialog, and so outlives the fields while those are hidden. */
export const useNewDiscussionForm = (subjectId: string, onCreated: () => void) => {
  const createDiscussion = useCreateDiscussion(subjectId)
  const form = useForm({
    defaultValues: InitialCreateDiscussionValues,
    resolver: zodResolver(CreateDiscussionSchema),
  })
  const fields = useFormFields(form)
  const answerRequest = useController({ control: form.control, name: 'answerRequested' }).field

  const { run: submit, isRunning } = useSingleRun(
    form.handleSubmit(async (values) => {
      const finish = () => {
        onCreated()
        form.reset()
      }
      handleResponse(await createDiscussion({ ...values, stockItemId: subjectId }), finish, Popup.show)
    }),
  )

  return { fields, answerRequest, submit, isRunning }
}

type NewDiscussionFormProps = {
  form: ReturnType<typeof useNewDiscussionForm>
  contentLabel: string
  isInPlimMag?: boolean
}

/** Opens a thread. */
export const NewDiscussionForm = ({ form, contentLabel, isInPlimMag = false }: NewDiscussionFormProps) => {
  const { fields, answerRequest, submit, isRunning } = form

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
        isInPlimMag={isInPlimMag}
        testID="testIDsubmitNewDiscussion"
      />
    </>
  )
}
