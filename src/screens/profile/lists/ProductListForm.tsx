import { zodResolver } from '@hookform/resolvers/zod'
import type { ReactNode } from 'react'
import { useForm } from 'react-hook-form'
import { View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { FormSelect, FormTextArea, FormTextInput, useFormFields } from '@/components/forms/formFields'
import { styles } from '@/components/forms/forms'
import { getSaveButtonVariantAndText } from '@/components/forms/submitting'
import { useSingleRun } from '@/core/useSingleRun'
import { CreateUserProductListSchema, InitialUserListValues, type ProductListValues } from './productListValues'
import { orderVisibilityItems } from './productListVisibility'

type ProductListFormProps = {
  /** Of a list that exists. */
  initialValues?: ProductListValues
  isSaved?: boolean
  onSubmit: (values: ProductListValues) => Promise<unknown>
  /** Stands above the button that saves. */
  children?: ReactNode
}

/** Names and describes a product list, and says who may see it. */
export const ProductListForm = ({ initialValues, isSaved = false, onSubmit, children }: ProductListFormProps) => {
  const defaultValues = initialValues ?? InitialUserListValues
  const form = useForm({ defaultValues, resolver: zodResolver(CreateUserProductListSchema) })
  const fields = useFormFields(form)
  const { run: save, isRunning } = useSingleRun(form.handleSubmit(onSubmit))
  const [variant, text] = getSaveButtonVariantAndText(isSaved, isRunning)
  const mark = initialValues ? '' : ' *'

  return (
    <>
      <FormTextInput
        fields={fields}
        name="title"
        label={`Název${mark}`}
        maxLength={100}
        returnKeyType="next"
        blurOnSubmit={false}
        onSubmitEditing={fields.onFocusChange('commentary')}
      />
      <FormTextArea fields={fields} name="commentary" label="Popis" maxLength={100} />
      <FormSelect
        fields={fields}
        name="visibility"
        label={`Nastavení soukromí${mark}`}
        items={orderVisibilityItems(defaultValues.visibility)}
      />
      <View style={styles.spacer} />
      {children}
      <Button variant={variant} enabledSuccessPressed={false} onPress={save} style={styles.button}>
        {initialValues ? 'Uložit' : text}
      </Button>
    </>
  )
}
