import { useSyncExternalStore } from 'react'
import { createWaitingLine } from './createWaitingLine'
import type { ToastDuration } from './toast.types'

const MILLISECONDS = { SHORT: 2000, LONG: 3500 } satisfies Record<ToastDuration, number>

const line = createWaitingLine<{ id: number; text: string; duration: ToastDuration }>()
let lastId = 0
let timer: ReturnType<typeof setTimeout> | undefined

const showFirst = () => {
  const first = line.getFirst()
  if (!first) return
  timer = setTimeout(() => {
    line.removeFirst()
    showFirst()
  }, MILLISECONDS[first.duration])
}

/** Toasts stand one after the other, equal ones too. */
export const enqueueToast = (text: string, duration: ToastDuration) => {
  const isShowing = line.getFirst() !== undefined
  lastId += 1
  line.add({ id: lastId, text, duration })
  if (!isShowing) showFirst()
}

export const dropToasts = () => {
  clearTimeout(timer)
  line.clear()
}

/** The id tells equal toasts apart. */
export const useShownToast = () => useSyncExternalStore(line.subscribe, line.getFirst)
