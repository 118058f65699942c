import { zodResolver } from '@hookform/resolvers/zod'
import { useController, useForm } from 'react-hook-form'
import { View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { ReviewBody } from '@/api/records/review'
import { Button } from '@/components/buttons/Button'
import { IconMinusCircle, IconPlusCircle } from '@/components/icons/icons'
import { FormTextInput, useFormFields } from '@/components/inputs/formFields'
import { styles } from '@/components/inputs/forms'
import { getButtonVariant } from '@/components/inputs/submitting'
import { TextArea } from '@/components/inputs/TextInput'
import { type InputLine, TextMultilineInput } from '@/components/inputs/TextMultilineInput'
import { createUid } from '@/core/presence'
import { useSingleRun } from '@/core/useSingleRun'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { initialNewReviewValues, newReviewValidationSchema } from './reviewValues'
import { StarRating } from './StarRating'

const toLines = (values: string[]): InputLine[] | undefined =>
  values.length > 0 ? values.map((value) => ({ id: createUid(), value })) : undefined

const dropEmpty = (values: InputLine['value'][]) => getRecords(values).filter((value) => value !== '')

type ReviewFormProps = {
  /** Of a review that exists. */
  initialValues?: ReviewBody
  onSubmit: (values: ReviewBody) => Promise<unknown>
}

/** Rates a product and says why. */
export const ReviewForm = ({ initialValues = initialNewReviewValues, onSubmit }: ReviewFormProps) => {
  const themeColors = useColors()
  const form = useForm({ defaultValues: initialValues, resolver: zodResolver(newReviewValidationSchema) })
  const { control, formState } = form
  const fields = useFormFields(form, initialValues.title ? undefined : 'title')
  const rating = useController({ control, name: 'reviewResultInStars' }).field
  const pros = useController({ control, name: 'pros' }).field
  const cons = useController({ control, name: 'cons' }).field
  const content = useController({ control, name: 'content' }).field
  const { run: submit, isRunning } = useSingleRun(form.handleSubmit(onSubmit))

  return (
    <View style={styles.form}>
      <StarRating rating={rating.value} update={rating.onChange} />
      <FormTextInput
        fields={fields}
        name="title"
        label="Název recenze"
        returnKeyType="next"
        onSubmitEditing={fields.onFocusChange('pros')}
      />
      <View style={{ gap: gap.gap8, marginBottom: gap.gap8 }}>
        <TextMultilineInput
          title="Klady (volitelné)"
          icon={IconPlusCircle}
          textColor={themeColors['text-quaternary']}
          initialInputs={toLines(initialValues.pros)}
          setInputs={(values) => pros.onChange(dropEmpty(values))}
        />
        <TextMultilineInput
          title="Zápory (volitelné)"
          icon={IconMinusCircle}
          textColor={themeColors['text-tertiary']}
          initialInputs={toLines(initialValues.cons)}
          setInputs={(values) => cons.onChange(dropEmpty(values))}
        />
      </View>
      <TextArea
        label="Text recenze"
        text={content.value}
        onChangeText={content.onChange}
        focused={fields.checkIsFocused('content')}
        onFocused={fields.onFocusChange('content')}
      />
      <View style={styles.spacer} />
      <Button
        variant={getButtonVariant(formState.isValid, isRunning, formState.isDirty)}
        onPress={submit}
        style={styles.button}
      >
        Uložit recenzi
      </Button>
    </View>
  )
}
