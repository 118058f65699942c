import { zodResolver } from '@hookform/resolvers/zod'
import { useController } from 'react-hook-form'
import { View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { ReviewBody } from '@/api/records/review'
import { Button } from '@/components/buttons/Button'
import { type FormStart, getStartValues, useKeptForm } from '@/components/forms/drafts'
import { FormTextInput, useFormFields } from '@/components/forms/formFields'
import { styles } from '@/components/forms/forms'
import { getButtonVariant } from '@/components/forms/submitting'
import { IconMinusCircle, IconPlusCircle } from '@/components/icons/icons'
import { TextArea } from '@/components/inputs/TextInput'
import { type InputLine, TextMultilineInput } from '@/components/inputs/TextMultilineInput'
import { createUid } from '@/core/presence'
import { gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { newReviewValidationSchema } from './reviewValues'
import { StarRating } from './StarRating'

const toLines = (values: string[]): InputLine[] | undefined =>
  values.length > 0 ? values.map((value) => ({ id: createUid(), value })) : undefined

const dropEmpty = (values: InputLine['value'][]) => getRecords(values).filter((value) => value !== '')

type ReviewFormProps = {
  /** The subject of the draft and of the write. */
  subject: string
  start: FormStart<ReviewBody>
  onSubmit: (values: ReviewBody, changes: Partial<ReviewBody>) => Promise<unknown>
}

/** Rates a product and says why. */
export const ReviewForm = ({ subject, start, onSubmit }: ReviewFormProps) => {
  const themeColors = useColors()
  const resolver = zodResolver(newReviewValidationSchema)
  const { form, submit, isRunning, versions } = useKeptForm(subject, { start, resolver, onSubmit })
  const { control, formState } = form
  const fields = useFormFields(form, getStartValues(start).title ? undefined : 'title')
  const rating = useController({ control, name: 'reviewResultInStars' }).field
  const pros = useController({ control, name: 'pros' }).field
  const cons = useController({ control, name: 'cons' }).field
  const content = useController({ control, name: 'content' }).field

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
          key={`pros ${versions.pros}`}
          initialInputs={toLines(pros.value)}
          setInputs={(values) => pros.onChange(dropEmpty(values))}
        />
        <TextMultilineInput
          title="Zápory (volitelné)"
          icon={IconMinusCircle}
          textColor={themeColors['text-tertiary']}
          key={`cons ${versions.cons}`}
          initialInputs={toLines(cons.value)}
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
        variant={getButtonVariant(formState.isValid, isRunning, formState.isDirty || formState.isSubmitted)}
        onPress={submit}
        style={styles.button}
      >
        Uložit recenzi
      </Button>
    </View>
  )
}
