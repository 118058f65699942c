import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { type DefaultValues, type FieldValues, type UseFormProps, useForm } from 'react-hook-form'
import { noteHolder } from '@/api/calls/clientSession'
import { isSending, useHasDraft, useIsSending, writeMemory } from '@/api/writeMemory'
import { createUid } from '@/core/presence'
import { useSingleRun } from '@/core/useSingleRun'
import { IsInClosedModal } from '../notices/Modal'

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
        // Until it has arrived, he may need it again. A page that he does not look at is taken away from him, too.
        if (OWN_LEAVING.includes(data.action.type) && navigation.isFocused() && !isSending(subject)) {
          writeMemory.dropDraft(subject)
        }
      }),
    [navigation, subject],
  )
}

/**
 * What a form begins with: the empty fields of something new, or what the shop has. Something new waits for its author. Who
 * leaves a change of what the shop has, in whatever way, has given it up.
 */
export type FormStart<Values> = { empty: Values } | { saved: Values }

export const getStartValues = <Values>(start: FormStart<Values>) => ('saved' in start ? start.saved : start.empty)

const useGivingUpOnLeave = (subject: string, isChange: boolean) =>
  useEffect(() => {
    if (!isChange) {
      return
    }
    const isSameHolder = noteHolder()
    return () => {
      // A session that ends takes the page away from him, and a tab does so without an action that the page hears of.
      if (isSameHolder() && !isSending(subject)) {
        writeMemory.dropDraft(subject)
      }
    }
  }, [subject, isChange])

/** An iPhone corrects the last word as the keyboard goes: by then the form is sent or given up, and on its way out. */
const useCheckIsInFront = () => {
  const navigation = useContext(NavigationContext)
  const isInClosedModal = useContext(IsInClosedModal)
  return () => !isInClosedModal && (navigation?.isFocused() ?? true)
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** The fields that somebody has given another value, and those that have gone out: the shop may hold another by now. */
const pickChanges = <Values extends FieldValues>(values: Values, startValues: Values, sent?: Map<string, unknown>) =>
  Object.fromEntries(
    Object.entries(values).filter(([name, value]) => sent?.has(name) || !isSame(value, startValues[name])),
  ) as Partial<Values>

type KeptFormOptions<Values extends FieldValues> = {
  /** A newer answer of the shop may change it: the fields that nobody has touched follow. */
  start: FormStart<Values>
  resolver: UseFormProps<Values>['resolver']
  /** Of what the shop has, only the changes are the customer's: the rest may be another by now. */
  onSubmit: (values: Values, changes: Partial<Values>) => Promise<unknown>
}

/** The form with its one way to send it. It is busy as long as something of its subject is on its way. */
export const useKeptForm = <Values extends FieldValues>(
  subject: string,
  { start, resolver, onSubmit }: KeptFormOptions<Values>,
) => {
  const startValues = getStartValues(start)
  const form = useForm<Values>({ defaultValues: startValues as DefaultValues<Values>, resolver })
  const isChange = 'saved' in start
  // What has gone out and not arrived yet. A change that has outlived its page may have gone out from there.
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
  useDroppingOnLeave(subject)
  useGivingUpOnLeave(subject, isChange)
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
        // Without a name, the values have come from here.
        callback: ({ name, values }) => name && keepTyped(values),
      }),
    [form],
  )

  const show = useEffectEvent(() => {
    // It has arrived when the draft has gone, or when the shop tells of it: the draft can have grown meanwhile.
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
    /** Another one whenever a value has come from elsewhere: the key of a field that begins with its value and keeps it itself. */
    versions,
  }
}
