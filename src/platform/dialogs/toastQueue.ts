import { useSyncExternalStore } from 'react'
import { createWaitingLine } from './createWaitingLine'
import type { ToastDuration } from './toast.types'

const MILLISECONDS = { SHORT: 2000, LONG: 3500 } satisfies Record<ToastDuration, number>

const line = createWaitingLine<{ text: string; duration: ToastDuration }>()
const textsInLine = new Set<string>()

const showFirst = () => {
  const first = line.getFirst()
  if (!first) return
  setTimeout(() => {
    textsInLine.delete(first.text)
    line.removeFirst()
    showFirst()
  }, MILLISECONDS[first.duration])
}

/** Toasts stand one after the other. A text that is shown or waits already is not added again: then it gives false. */
export const enqueueToast = (text: string, duration: ToastDuration) => {
  if (line.some((toast) => toast.text === text)) return false
  const isShowing = line.getFirst() !== undefined
  line.add({ text, duration })
  if (!isShowing) showFirst()
  return true
}

const getShownText = () => line.getFirst()?.text

export const useShownToast = () => useSyncExternalStore(line.subscribe, getShownText)
