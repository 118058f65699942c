import { useSyncExternalStore } from 'react'
import type { ToastDuration } from './toast.types'

const MILLISECONDS = { SHORT: 2000, LONG: 3500 } satisfies Record<ToastDuration, number>

let waiting: { text: string; duration: ToastDuration }[] = []
const listeners = new Set<() => void>()

const change = (next: typeof waiting) => {
  waiting = next
  for (const listener of listeners) listener()
}

const showFirst = () => {
  const [first] = waiting
  if (!first) return
  setTimeout(() => {
    change(waiting.slice(1))
    showFirst()
  }, MILLISECONDS[first.duration])
}

/** Toasts stand one after the other; equal texts are not merged. */
export const enqueueToast = (text: string, duration: ToastDuration) => {
  change([...waiting, { text, duration }])
  if (waiting.length === 1) showFirst()
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}
const getShownText = () => waiting[0]?.text

export const useShownToast = () => useSyncExternalStore(subscribe, getShownText)
