import { useSyncExternalStore } from 'react'
import { createWaitingLine } from './createWaitingLine'
import type { ToastDuration } from './toast.types'

const MILLISECONDS = { SHORT: 2000, LONG: 3500 } satisfies Record<ToastDuration, number>

const line = createWaitingLine<{ text: string; duration: ToastDuration }>()

const showFirst = () => {
  const first = line.getFirst()
  if (!first) return
  setTimeout(() => {
    line.removeFirst()
    showFirst()
  }, MILLISECONDS[first.duration])
}

/** Toasts stand one after the other; equal texts are not merged. */
export const enqueueToast = (text: string, duration: ToastDuration) => {
  const isShowing = line.getFirst() !== undefined
  line.add({ text, duration })
  if (!isShowing) showFirst()
}

const getShownText = () => line.getFirst()?.text

export const useShownToast = () => useSyncExternalStore(line.subscribe, getShownText)
