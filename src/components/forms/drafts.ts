import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { type DefaultValues, type FieldValues, type UseFormProps, useForm } from 'react-hook-form'
import { noteHolder } from '@/api/calls/clientSession'
import { isSending, useHasDraft, useIsSending, writeMemory } from '@/api/writeMemory'
import { createUid } from '@/core/presence'
import { useSingleRun } from '@/core/useSingleRun'
import { IsInClosedModal } from '../notices/Modal'

// A longer form keeps its text as a draft, under a subject such as "review 123" that also names its write. The draft is
// deleted when the shop has accepted it, when the customer goes back, and when somebody else signs in.

/** By these actions a customer leaves a page himself. By any other, the page is taken away from him. */
const GOING_BACK = ['GO_BACK', 'POP']

/**
 * Deletes the draft when the customer goes back from the page. A page whose form stands in a dialog calls this itself,
 * because the form is not there while the dialog is closed.
 */
export const useDropDraftOnBack = (subject: string) => {
  const navigation = useContext(NavigationContext)

  useEffect(
    () =>
      navigation?.addListener('beforeRemove', ({ data }) => {
        // A draft that is being sent is needed again if that fails. A page that closes behind another one was not left
        // by the customer.
        if (GOING_BACK.includes(data.action.type) && navigation.isFocused() && !isSending(subject)) {
          writeMemory.dropDraft(subject)
        }
      }),
    [navigation, subject],
  )
}

/**
 * What a form begins with: empty fields for a new record, or the record that the shop has. The draft of a new record
 * waits for its author. Changes of a saved one are given up when the page is left, in whatever way.
 */
export type FormStart<Values> = { empty: Values } | { saved: Values }

export const getStartValues = <Values>(start: FormStart<Values>) => ('saved' in start ? start.saved : start.empty)

const useDropChangesOnUnmount = (subject: string, isChange: boolean) =>
  useEffect(() => {
    if (!isChange) {
      return
    }
    const isSameHolder = noteHolder()
    return () => {
      // When the session ends, the page goes without the customer's doing: keep his changes. This waits for the
      // unmount, because a tab removes its pages without `beforeRemove`.
      if (isSameHolder() && !isSending(subject)) {
        writeMemory.dropDraft(subject)
      }
    }
  }, [subject, isChange])

/** An iPhone corrects the last word when the keyboard closes. A form that is sent or given up must not keep that. */
const useCheckIsInFront = () => {
  const navigation = useContext(NavigationContext)
  const isInClosedModal = useContext(IsInClosedModal)
  return () => !isInClosedModal && (navigation?.isFocused() ?? true)
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/**
 * The fields that differ from the start, and all that were sent: the shop may have stored those, so even a return to
 * the old value has to be sent.
 */
const pickChanges = <Values extends FieldValues>(values: Values, startValues: Values, sent?: Map<string, unknown>) =>
  Object.fromEntries(
    Object.entries(values).filter(([name, value]) => sent?.has(name) || !isSame(value, startValues[name])),
  ) as Partial<Values>

type KeptFormOptions<Values extends FieldValues> = {
  /** It may change with a newer answer of the shop: fields that nobody has touched take the new value. */
  start: FormStart<Values>
  resolver: UseFormProps<Values>['resolver']
  /** For a saved record, send `changes` only: another device may have changed the other fields. */
  onSubmit: (values: Values, changes: Partial<Values>) => Promise<unknown>
}

/** A form whose text outlives its page. It is busy as long as a write of its subject is under way. */
export const useKeptForm = <Values extends FieldValues>(
  subject: string,
  { start, resolver, onSubmit }: KeptFormOptions<Values>,
) => {
  const startValues = getStartValues(start)
  const form = useForm<Values>({ defaultValues: startValues as DefaultValues<Values>, resolver })
  const isChange = 'saved' in start
  // Fields that were sent and are not confirmed yet. The draft of an earlier page may have been sent from there.
  const [sent] = useState(() => new Map(Object.entries((isChange && writeMemory.getDraft(subject)) || {})))
  const { run: submit, isRunning } = useSingleRun(
    form.handleSubmit((values) => {
      const changes = pickChanges(values, startValues, sent)
      for (const [name, value] of isChange ? Object.entries(changes) : []) sent.set(name, value)
      return onSubmit(values, changes)
    }),
  )
  const isOnItsWay = useIsSending(subject)
  const hasDraft = useHasDraft(subject)
  const [versions, setVersions] = useState<{ [Name in keyof Values]?: string }>({})
  useDropDraftOnBack(subject)
  useDropChangesOnUnmount(subject, isChange)
  const checkIsInFront = useCheckIsInFront()

  const keep = (values: Values) => {
    const changes = pickChanges(values, startValues, sent)
    if (Object.keys(changes).length > 0) {
      writeMemory.keepDraft(subject, changes)
    } else {
      writeMemory.dropDraft(subject)
    }
  }
  const keepTyped = useEffectEvent((values: Values) => checkIsInFront() && keep(values))
  useEffect(
    () =>
      form.subscribe({
        formState: { values: true },
        // Without a field's name, the change comes from `form.reset` below.
        callback: ({ name, values }) => name && keepTyped(values),
      }),
    [form],
  )

  const show = useEffectEvent(() => {
    // A sent field is confirmed when the draft is gone or when the shop's record has its value. The draft stays when
    // the customer has typed on meanwhile.
    for (const [name, value] of sent) {
      if (!hasDraft || (!isOnItsWay && isSame(value, startValues[name]))) sent.delete(name)
    }
    const draft = Object.entries(writeMemory.getDraft(subject) ?? {})
    // Forms of the same subject can have different fields.
    const values = { ...startValues, ...Object.fromEntries(draft.filter(([name]) => name in startValues)) }
    if (isChange && hasDraft) keep(values)
    // What has just been sent stays in sight until the page has gone.
    const replaced = Object.keys(pickChanges(values, form.getValues()))
    if ((hasDraft || !isRunning) && replaced.length > 0) {
      form.reset(startValues)
      form.reset(values, { keepDefaultValues: true })
      setVersions((known) => ({ ...known, ...Object.fromEntries(replaced.map((name) => [name, createUid()])) }))
    }
  })
  const startWords = JSON.stringify(startValues)
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever changes what is to be shown
  useEffect(() => show(), [subject, hasDraft, startWords])

  return {
    form,
    submit,
    isRunning: isRunning || isOnItsWay,
    /** Changes when the text of a field was replaced. It is the `key` for fields that keep their text themselves. */
    versions,
  }
}
