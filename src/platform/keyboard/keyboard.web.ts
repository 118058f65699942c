import { useSyncExternalStore } from 'react'
import { Keyboard } from 'react-native'

const UNTYPED = ['checkbox', 'radio', 'range', 'file', 'button', 'submit']

export const dismissKeyboard = () => Keyboard.dismiss()

/** A phone's keyboard is open exactly while a text field has the focus. */
const isTyping = () => {
  const field = document.activeElement
  return field instanceof HTMLTextAreaElement || (field instanceof HTMLInputElement && !UNTYPED.includes(field.type))
}

/** How long a phone's keyboard takes to go, in milliseconds. The second of two quick taps falls into this time, too. */
const SLIDING_TIME = 300

let isTouched = false
let isShown = false

/** When the keyboard goes, the buttons below move. None may slip away from under the finger that presses it. */
const isKeyboardShown = () => {
  isShown = isTouched ? isShown : isTyping()
  return isShown
}

const subscribe = (listener: () => void) => {
  // While "focusout" runs, nothing has the focus; without the wait, going from field to field would flicker.
  const listen = () => setTimeout(listener)
  let sliding: ReturnType<typeof setTimeout> | undefined
  const touch = () => {
    clearTimeout(sliding)
    isTouched = true
  }
  const release = () => {
    sliding = setTimeout(() => {
      isTouched = false
      listener()
    }, SLIDING_TIME)
  }
  const events = { focusin: listen, focusout: listen, pointerdown: touch, pointerup: release, pointercancel: release }
  for (const [name, handle] of Object.entries(events)) document.addEventListener(name, handle, true)
  return () => {
    for (const [name, handle] of Object.entries(events)) document.removeEventListener(name, handle, true)
  }
}

export const useKeyboardShown = () => useSyncExternalStore(subscribe, isKeyboardShown)
