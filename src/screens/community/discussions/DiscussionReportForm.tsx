import { zodResolver } from '@hookform/resolvers/zod'
import { useController, useForm } from 'react-hook-form'
import type { DiscussionReportBody } from '@/api/records/discussion'
import { FormTextArea, FormTextInput, useFormFields } from '@/components/inputs/formFields'
import { SelectBoxItem } from '@/components/inputs/SelectBoxItem'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { useSingleRun } from '@/core/useSingleRun'
import { SendButton } from '@/shop/discussion/formParts'
import { colors } from '@/theme/tokens'
import { CreateReportSchema, InitialCreateReportValues, REPORT_REASONS } from './reportValues'

type DiscussionReportFormProps = {
  onSubmit: (values: DiscussionReportBody) => Promise<unknown>
  onBlueBoxPress: () => void
  isInPlimMag?: boolean
}

/** Tells the shop of a post that should not be there. */
export const DiscussionReportForm = ({ onSubmit, onBlueBoxPress, isInPlimMag }: DiscussionReportFormProps) => {
  const form = useForm({ defaultValues: InitialCreateReportValues, resolver: zodResolver(CreateReportSchema) })
  const fields = useFormFields(form)
  const { field: reason, fieldState } = useController({ control: form.control, name: 'changeCause' })
  const choose = (id: string) => {
    reason.onChange(id)
    void form.trigger()
  }
  const { run: submit, isRunning } = useSingleRun(form.handleSubmit(onSubmit))

  return (
    <Template fullscreen scrollable padding>
      <SelectBoxItem items={REPORT_REASONS} selectedId={reason.value} onChange={choose} />
      {fieldState.error && (
        <Typography color={colors.redLighten1} marginBottom={12}>
          {fieldState.error.message}
        </Typography>
      )}
      <FormTextArea fields={fields} name="message" label="Popište důvod" maxLength={100} />
      <FormTextInput
        fields={fields}
        name="email"
        label="Váš e-mail"
        keyboardType="email-address"
        autoCapitalize="none"
      />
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
