import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import {
  type DefaultValues,
  type FieldValues,
  type KeepStateOptions,
  type UseFormProps,
  type UseFormReturn,
  useForm,
} from 'react-hook-form'
import { isSending, useHasDraft, useIsSending, writeMemory } from '@/api/writeMemory'
import { useSingleRun } from '@/core/useSingleRun'

// What somebody has typed into a longer form is kept by its subject, which also names the write that sends it. It goes when
// it has arrived, when he leaves the form himself, and when somebody else signs in.

/** What the customer himself does to leave a page. Everything else takes the page away from him. */
const OWN_LEAVING = ['GO_BACK', 'POP']

/** For a form in a dialog, whose page outlives it. */
export const useDroppingOnLeave = (subject: string) => {
  const navigation = useContext(NavigationContext)

  useEffect(
    () =>
      navigation?.addListener('beforeRemove', ({ data }) => {
        // Until it has arrived, he may need it again.
        if (OWN_LEAVING.includes(data.action.type) && !isSending(subject)) {
          writeMemory.dropDraft(subject)
        }
      }),
    [navigation, subject],
  )
}

type KeptFormOptions<Values extends FieldValues> = {
  /** A newer answer of the shop may change them: an untouched form follows. */
  initialValues: Values
  resolver: UseFormProps<Values>['resolver']
  onSubmit: (values: Values, form: UseFormReturn<Values>) => Promise<unknown>
}

/** The form with its one way to send it. It is busy as long as something of its subject is on its way. */
export const useKeptForm = <Values extends FieldValues>(
  subject: string,
  { initialValues, resolver, onSubmit }: KeptFormOptions<Values>,
) => {
  const form = useForm<Values>({ defaultValues: initialValues as DefaultValues<Values>, resolver })
  const { run: submit, isRunning } = useSingleRun(form.handleSubmit((values) => onSubmit(values, form)))
  const isOnItsWay = useIsSending(subject)
  const hasDraft = useHasDraft(subject)
  const [version, setVersion] = useState(0)
  const untouched = JSON.stringify(initialValues)
  useDroppingOnLeave(subject)

  const show = useEffectEvent((values: Values, options?: KeepStateOptions) => {
    form.reset(values, options)
    setVersion((number) => number + 1)
  })
  const keep = useEffectEvent((values: Values) => {
    if (JSON.stringify(values) === untouched) {
      writeMemory.dropDraft(subject)
    } else {
      writeMemory.keepDraft(subject, values)
    }
  })

  useEffect(() => {
    const draft = writeMemory.getDraft(subject) as Values | undefined
    if (draft) {
      show(draft, { keepDefaultValues: true })
    }
    return form.subscribe({ formState: { values: true }, callback: ({ values }) => keep(values) })
  }, [form, subject])

  // biome-ignore lint/correctness/useExhaustiveDependencies: its own text stays in sight until the page has gone
  useEffect(() => {
    if (!hasDraft && !isRunning && JSON.stringify(form.getValues()) !== untouched) {
      show(initialValues)
    }
  }, [hasDraft, untouched])

  return {
    form,
    submit,
    isRunning: isRunning || isOnItsWay,
    /** Grows when the values have come from elsewhere: the key of a field that begins with its value and keeps it itself. */
    version,
  }
}
