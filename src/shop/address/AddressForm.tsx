import { zodResolver } from '@hookform/resolvers/zod'
import type { FieldValues } from 'react-hook-form'
import { View } from 'react-native'
import type { z } from 'zod'
import { Button } from '@/components/buttons/Button'
import { type FormStart, useKeptForm } from '@/components/forms/drafts'
import { FormSelect, FormTextInput, getReturnKey, useFormFields } from '@/components/forms/formFields'
import { styles } from '@/components/forms/forms'
import { getButtonVariant } from '@/components/forms/submitting'
import type { SelectboxOption } from '@/components/inputs/Selectbox'
import type { TextInputProps } from '@/components/inputs/TextInput'
import { Typography } from '@/components/texts/Typography'
import { dismissKeyboard } from '@/platform/keyboard/keyboard'
import { gap } from '@/theme/tokens'

type AddressField = Pick<TextInputProps, 'helpText' | 'keyboardType' | 'autoComplete' | 'textContentType'> & {
  label: string
  /** A choice in place of a text. */
  items?: Record<string, SelectboxOption>
}

/** One row for each field, in the order in which they are drawn. */
export type AddressFields<Values> = { [Key in keyof Values]: AddressField }

export type AddressFormProps<Values extends FieldValues> = {
  /** Names the draft and its write: `new address`, `address 1`, `billing address`. */
  subject: string
  title: string
  fields: AddressFields<Values>
  schema: z.ZodType<FieldValues, FieldValues>
  start: FormStart<Values>
  buttonText: string
  /** An address that begins empty can't be sent before something is typed. */
  isNew?: boolean
  /** Whether the keyboard's return key leads to the next field. */
  isChained?: boolean
  onSubmit: (values: Values, changes: Partial<Values>) => Promise<unknown>
}

export const AddressForm = <Values extends FieldValues>({
  subject,
  title,
  fields,
  schema,
  start,
  buttonText,
  isNew = false,
  isChained = true,
  onSubmit,
}: AddressFormProps<Values>) => {
  const { form, submit, isRunning } = useKeptForm<FieldValues>(subject, {
    start,
    // The rules trim some fields, but the shop gets what was typed.
    resolver: zodResolver(schema, undefined, { raw: true }),
    onSubmit: (values, changes) => onSubmit(values as Values, changes as Partial<Values>),
  })
  const { errors, isDirty } = form.formState
  const formFields = useFormFields(form)

  const rows = Object.entries<AddressField>(fields)
  const chain = isChained ? rows.flatMap(([name, { items }]) => (items ? [] : name)) : []

  return (
    <View style={styles.form}>
      <Typography h3 bold role="heading" marginVertical={gap.gap12}>
        {title}
      </Typography>
      {rows.map(([name, { items, ...field }]) =>
        items ? (
          <FormSelect key={name} fields={formFields} name={name} label={field.label} items={items} />
        ) : (
          <FormTextInput
            key={name}
            {...field}
            {...getReturnKey(formFields, chain, name)}
            fields={formFields}
            name={name}
            isErrorLate
          />
        ),
      )}
      <View style={styles.spacer} />
      <Button
        variant={getButtonVariant(Object.keys(errors).length === 0, isRunning, isDirty || !isNew)}
        onPress={() => {
          dismissKeyboard()
          void submit()
        }}
        style={styles.button}
      >
        {buttonText}
      </Button>
    </View>
  )
}
