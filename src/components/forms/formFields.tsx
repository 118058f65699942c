import { type Control, type FieldPath, type FieldValues, type UseFormTrigger, useController } from 'react-hook-form'
import { Selectbox, type SelectboxProps } from '../inputs/Selectbox'
import { TextArea, type TextAreaProps, TextInput, type TextInputProps } from '../inputs/TextInput'
import { useFormFocus } from './forms'

type Form<Values extends FieldValues> = { control: Control<Values>; trigger: UseFormTrigger<Values> }

/** What the fields of one form share. Every value is a text. The field that was touched last looks focused. */
export type FormFields<Values extends FieldValues> = Form<Values> &
  ReturnType<typeof useFormFocus<FieldPath<Values>>> & { isSent: boolean }

export const useFormFields = <Values extends FieldValues>(
  { control, trigger, formState }: Form<Values> & { formState: { isSubmitted: boolean } },
  /** The field that has the keyboard as soon as the form is drawn. */
  first?: FieldPath<Values>,
): FormFields<Values> => ({
  control,
  trigger,
  isSent: formState.isSubmitted,
  ...useFormFocus(first),
})

/** The return key leads from each field of the chain to the next, and closes the keyboard on the last one. */
export const getReturnKey = <Values extends FieldValues>(
  fields: FormFields<Values>,
  chain: readonly FieldPath<Values>[],
  name: FieldPath<Values>,
): Pick<TextInputProps, 'returnKeyType' | 'blurOnSubmit' | 'onSubmitEditing'> => {
  if (!chain.includes(name)) {
    return {}
  }
  const next = chain[chain.indexOf(name) + 1]
  return next
    ? { returnKeyType: 'next', blurOnSubmit: false, onSubmitEditing: fields.onFocusChange(next) }
    : { returnKeyType: 'done' }
}

type FieldProps<Values extends FieldValues> = {
  fields: FormFields<Values>
  name: FieldPath<Values>
  /** Spares the customer the error of a field that he has not come to yet. */
  isErrorLate?: boolean
}

const PRESS_TIME = 200

/** A change may concern the rules of other fields too, so each one checks the whole form. */
const useField = <Values extends FieldValues>({ fields, name, isErrorLate = false }: FieldProps<Values>) => {
  const { field, fieldState } = useController({ control: fields.control, name })
  // Read both each time: react-hook-form draws a field again only for what the field has read.
  const { error, isTouched } = fieldState
  const isErrorShown = !isErrorLate || isTouched || fields.isSent
  return {
    value: field.value as string,
    change: (value: string) => {
      field.onChange(value)
      void fields.trigger()
    },
    box: {
      errorText: isErrorShown ? error?.message : undefined,
      focused: fields.checkIsFocused(name),
      onFocused: fields.onFocusChange(name),
      // In a browser a press takes the focus as it begins: an error shown at once would push the button from under it.
      onBlur: () =>
        setTimeout(() => {
          field.onBlur()
          void fields.trigger()
        }, PRESS_TIME),
    },
  }
}

type FormTextInputProps<Values extends FieldValues> = FieldProps<Values> &
  Omit<TextInputProps, 'text' | 'onChangeText' | 'errorText' | 'focused' | 'onFocused' | 'onBlur'>

export const FormTextInput = <Values extends FieldValues>({
  fields,
  name,
  isErrorLate,
  ...props
}: FormTextInputProps<Values>) => {
  const { value, change, box } = useField({ fields, name, isErrorLate })
  return <TextInput {...props} {...box} text={value} onChangeText={change} />
}

export const FormTextArea = <Values extends FieldValues>({
  fields,
  name,
  isErrorLate,
  ...props
}: FieldProps<Values> & Pick<TextAreaProps, 'label' | 'maxLength' | 'containerStyle' | 'testID'>) => {
  const { value, change, box } = useField({ fields, name, isErrorLate })
  return (
    <TextArea
      {...props}
      {...box}
      errorVisibleText={box.errorText}
      isCurrentlyFocused={box.focused}
      text={value}
      onChangeText={change}
    />
  )
}

export const FormSelect = <Values extends FieldValues>({
  fields,
  name,
  ...props
}: Omit<FieldProps<Values>, 'isErrorLate'> & Pick<SelectboxProps, 'label' | 'items' | 'style'>) => {
  const { value, change, box } = useField({ fields, name })
  return <Selectbox {...props} {...box} value={value} onValueChange={change} />
}
