import { useSyncExternalStore } from 'react'
import { Keyboard } from 'react-native'

const UNTYPED = ['checkbox', 'radio', 'range', 'file', 'button', 'submit']

export const dismissKeyboard = () => Keyboard.dismiss()

/** A phone's keyboard is open exactly while a text field has the focus. */
const isTyping = () => {
  const field = document.activeElement
  return field instanceof HTMLTextAreaElement || (field instanceof HTMLInputElement && !UNTYPED.includes(field.type))
}

const subscribe = (listener: () => void) => {
  // While "focusout" runs, nothing has the focus; without the wait, going from field to field would flicker.
  const listen = () => setTimeout(listener)
  document.addEventListener('focusin', listen)
  document.addEventListener('focusout', listen)
  return () => {
    document.removeEventListener('focusin', listen)
    document.removeEventListener('focusout', listen)
  }
}

export const useKeyboardShown = () => useSyncExternalStore(subscribe, isTyping)
