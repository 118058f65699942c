import { zodResolver } from '@hookform/resolvers/zod'
import { useState } from 'react'
import { useForm } from 'react-hook-form'
import { View } from 'react-native'
import { z } from 'zod'
import { Button } from '@/components/buttons/Button'
import { FormSelect, FormTextArea, FormTextInput, useFormFields } from '@/components/forms/formFields'
import { REQUIRED_ERROR } from '@/components/forms/forms'
import { type FormOperations, getAddButtonVariantAndText } from '@/components/forms/submitting'
import { Typography } from '@/components/texts/Typography'
import { useSingleRun } from '@/core/useSingleRun'
import { GoodsForm } from '@/screens/orders/GoodsForm'
import type { ReturnableProductRecord } from './returnRecords'

// The shop knows the choices by these keys, misspelt as they are.
const reasonItems = { NOT_FIT: { label: 'Zboží mi nevyhovuje' }, DEMAGED: { label: 'Zboží je poškozené' } }
const preferedSolutionItems = { RUTURN_MONEY: { label: 'Vrácení peněz' }, REPAIR: { label: 'Oprava' } }

const schema = z.object({
  REASON: z.string(),
  REASON_DESCRIPTION: z.string(),
  PREFERED_SOLUTION: z.string(),
  BANK_ACCOUNT_NUMBER: z.string().min(1, REQUIRED_ERROR),
})
export type ReturnFormValues = z.infer<typeof schema>

const INITIAL_VALUES: ReturnFormValues = {
  REASON: 'NOT_FIT',
  REASON_DESCRIPTION: '',
  PREFERED_SOLUTION: 'RUTURN_MONEY',
  BANK_ACCOUNT_NUMBER: '',
}

type ReturnProductFormProps = {
  data: ReturnableProductRecord
  /** Ends the submitting state, and may show a success. */
  onSubmit: (values: ReturnFormValues, actions: FormOperations) => unknown
  onProductPress: () => void
}

export const ReturnProductForm = ({ data, onSubmit, onProductPress }: ReturnProductFormProps) => {
  const [isSubmitting, setSubmitting] = useState(false)
  const [isDone, setStatus] = useState(false)
  const form = useForm({ defaultValues: INITIAL_VALUES, resolver: zodResolver(schema) })
  const fields = useFormFields(form)
  const [variant] = getAddButtonVariantAndText(isDone, isSubmitting)

  const { run: submit } = useSingleRun(
    form.handleSubmit(async (values) => {
      setSubmitting(true)
      await onSubmit(values, { setSubmitting, setStatus })
    }),
  )

  return (
    <GoodsForm
      firstStep="Vyplňte formulář pro vrácení"
      lastStep="Vrácené zboží zkontrolujeme a vrátíme vám peníze"
      title="Vracíte"
      product={data.product}
      onProductPress={onProductPress}
      note={<Typography caption>Číslo objednávky: {data.orderNumber}</Typography>}
    >
      <View>
        <FormSelect fields={fields} name="REASON" label="Důvod vrácení zboží *" items={reasonItems} />
        <FormTextArea fields={fields} name="REASON_DESCRIPTION" label="Popište, proč zboží vracíte?" maxLength={1000} />
        <FormSelect
          fields={fields}
          name="PREFERED_SOLUTION"
          label="Preferovaný způsob řešení *"
          items={preferedSolutionItems}
        />
        <FormTextInput fields={fields} name="BANK_ACCOUNT_NUMBER" label="Číslo bankovního účtu *" />
      </View>
      <Button variant={variant} enabledSuccessPressed={false} onPress={() => void submit()}>
        Vrátit zboží
      </Button>
    </GoodsForm>
  )
}
