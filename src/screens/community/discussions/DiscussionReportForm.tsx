import { zodResolver } from '@hookform/resolvers/zod'
import { useController } from 'react-hook-form'
import type { DiscussionReportBody } from '@/api/records/discussion'
import { useKeptForm } from '@/components/forms/drafts'
import { FormTextArea, FormTextInput, useFormFields } from '@/components/forms/formFields'
import { SelectBoxItem } from '@/components/inputs/SelectBoxItem'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { SendButton } from '@/shop/discussion/formParts'
import { colors } from '@/theme/tokens'
import { CreateReportSchema, InitialCreateReportValues, REPORT_REASONS } from './reportValues'

type DiscussionReportFormProps = {
  /** The subject of the draft and of the write. */
  subject: string
  onSubmit: (values: DiscussionReportBody) => Promise<unknown>
  onBlueBoxPress: () => void
  isInPlimMag?: boolean
}

/** Tells the shop of a post that should not be there. */
export const DiscussionReportForm = ({ subject, onSubmit, onBlueBoxPress, isInPlimMag }: DiscussionReportFormProps) => {
  const { form, submit, isRunning } = useKeptForm(subject, {
    start: { empty: InitialCreateReportValues },
    resolver: zodResolver(CreateReportSchema),
    onSubmit,
  })
  const fields = useFormFields(form)
  const { field: reason, fieldState } = useController({ control: form.control, name: 'changeCause' })
  const choose = (id: string) => {
    reason.onChange(id)
    void form.trigger()
  }

  return (
    <Template fullscreen scrollable padding>
      <SelectBoxItem items={REPORT_REASONS} selectedId={reason.value} onChange={choose} />
      {fieldState.error && (
        <Typography color={colors.redLighten1} marginBottom={12}>
          {fieldState.error.message}
        </Typography>
      )}
      <FormTextArea fields={fields} name="message" label="Popište důvod" maxLength={100} />
      <FormTextInput fields={fields} name="email" label="Váš e-mail" keyboardType="email-address" />
      <SendButton
        text="Nahlásit"
        isSending={isRunning}
        onPress={submit}
        onBlueBoxPress={onBlueBoxPress}
        isInPlimMag={isInPlimMag}
      />
    </Template>
  )
}
