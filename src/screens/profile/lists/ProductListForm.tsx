import { zodResolver } from '@hookform/resolvers/zod'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { type FormStart, getStartValues, useKeptForm } from '@/components/forms/drafts'
import { FormSelect, FormTextArea, FormTextInput, useFormFields } from '@/components/forms/formFields'
import { styles } from '@/components/forms/forms'
import { getSaveButtonVariantAndText } from '@/components/forms/submitting'
import { getListSubject } from './productLists'
import { CreateUserProductListSchema, type ProductListValues } from './productListValues'
import { orderVisibilityItems } from './productListVisibility'

type ProductListFormProps = {
  start: FormStart<ProductListValues>
  /** Without one, the list is new. */
  listId?: string
  isSaved?: boolean
  onSubmit: (values: ProductListValues, changes: Partial<ProductListValues>) => Promise<unknown>
  /** Stands above the button that saves. */
  children?: ReactNode
}

/** Names and describes a product list, and says who may see it. */
export const ProductListForm = ({ start, listId, isSaved = false, onSubmit, children }: ProductListFormProps) => {
  const resolver = zodResolver(CreateUserProductListSchema)
  const { form, submit, isRunning } = useKeptForm(getListSubject(listId), { start, resolver, onSubmit })
  const fields = useFormFields(form)
  const [variant, text] = getSaveButtonVariantAndText(isSaved, isRunning)
  const mark = listId ? '' : ' *'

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
        items={orderVisibilityItems(getStartValues(start).visibility)}
      />
      <View style={styles.spacer} />
      {children}
      <Button variant={variant} enabledSuccessPressed={false} onPress={submit} style={styles.button}>
        {listId ? 'Uložit' : text}
      </Button>
    </>
  )
}
