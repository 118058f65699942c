import { TimeUtils } from '@/core/TimeUtils'

type Listener = () => void

const listeners = new Set<Listener>()
let timer: ReturnType<typeof setInterval> | undefined

const tick = () => {
  for (const listener of listeners) {
    listener()
  }
}

/** Calls the listener once a second. All offers on screen share one timer. Returns a function that stops the calls. */
export const onTick = (listener: Listener) => {
  listeners.add(listener)
  timer ??= setInterval(tick, TimeUtils.second)
  return () => {
    listeners.delete(listener)
    if (listeners.size === 0) {
      clearInterval(timer)
      timer = undefined
    }
  }
}
