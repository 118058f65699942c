import { sleep } from '@/core/presence'
import { ButtonVariant } from '../buttons/Button'

type ButtonTexts = Record<'SUCCESS' | 'LOADING' | 'NORMAL', string>

const makeVariantAndText = (texts: ButtonTexts) => (done: boolean, pending: boolean) => {
  const variant = done ? ButtonVariant.SUCCESS : pending ? ButtonVariant.LOADING : ButtonVariant.NORMAL
  return [variant, texts[variant]] as const
}

export const getAddButtonVariantAndText = makeVariantAndText({
  SUCCESS: 'Přidáno',
  LOADING: 'Přidává se',
  NORMAL: 'Přidat',
})
export const getEditButtonVariantAndText = makeVariantAndText({
  SUCCESS: 'Změna uložena',
  LOADING: 'Změna se ukládá',
  NORMAL: 'Uložit změnu',
})
export const getSaveButtonVariantAndText = makeVariantAndText({
  SUCCESS: 'Uloženo',
  LOADING: 'Ukládá se',
  NORMAL: 'Uložit',
})
export const getSendButtonVariantAndText = makeVariantAndText({
  SUCCESS: 'Odesláno',
  LOADING: 'Odesílá se',
  NORMAL: 'Odeslat',
})

export const getButtonVariant = (isValid: boolean, isSubmitting: boolean, dirty = true) => {
  if (isSubmitting) {
    return ButtonVariant.LOADING
  }
  return dirty && isValid ? ButtonVariant.NORMAL : ButtonVariant.DISABLED
}

/** Keeps a success in sight before the form or dialog goes on. */
export const waitBeforeSuccessCallback = (isShort = false) => sleep(isShort ? 500 : 3000)

export type FormOperations = { setSubmitting: (isSubmitting: boolean) => void; setStatus: (isDone: boolean) => void }

export const onFormSubmitted = async ({ setSubmitting, setStatus }: FormOperations) => {
  setSubmitting(false)
  setStatus(true)
  await waitBeforeSuccessCallback()
  setStatus(false)
}
