import { useId } from 'react'
import type { GestureResponderEvent, HostInstance } from 'react-native'
import { notePress } from './reader'

/** What the system itself takes for a double tap. */
const LONGEST_TIME = 300
const LONGEST_WAY = 20

/** A press by a key or a screen reader has no place, and in a browser not even a `nativeEvent`. */
type Tap = Partial<Pick<GestureResponderEvent['nativeEvent'], 'pageX' | 'pageY'>> & {
  /** A browser itself counts the clicks that belong together. */
  detail?: number
}

let last = { control: '', time: 0, x: 0, y: 0 }

/**
 * Says of each tap whether it is meant for this control. The second of two quick taps on one spot belongs to what the
 * first one hit: meanwhile a dialog or a page can have come or gone under the finger, or the next row of a list, and the
 * customer would order, add or remove something that he never aimed at.
 */
export const useOwnTap = () => {
  const control = useId()

  return ({ nativeEvent = {}, currentTarget }: { nativeEvent?: Tap; currentTarget?: unknown }) => {
    const { pageX: x = 0, pageY: y = 0, detail } = nativeEvent
    const time = Date.now()
    const isNear = !!x && time - last.time < LONGEST_TIME && Math.hypot(x - last.x, y - last.y) < LONGEST_WAY
    const isSecondTap = detail === undefined ? isNear : detail > 1
    const isOwn = !isSecondTap || last.control === control
    last = { control: isOwn ? control : last.control, time, x, y }
    notePress(currentTarget as HostInstance)
    return isOwn
  }
}
