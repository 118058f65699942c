import { readFrom, takePresses } from '@/platform/views/reader'
import { navigationRef } from './openNestedRoute'

/** A page slides in for half a second, and what still moves cannot be read. */
const TRANSITION = 600

/**
 * When the page changes, a phone's screen reader would stay where it is on the screen. This sends it to the start of a
 * new page and, after going back, to the control that was pressed there. Returns a function that stops this.
 */
export const returnFocus = () => {
  /** What was pressed on each page, by the route object: it goes with the page, and changes with the record. */
  const pressedOn = new WeakMap<object, ReturnType<typeof takePresses>>()
  let page: ReturnType<typeof navigationRef.getCurrentRoute>
  let timer: ReturnType<typeof setTimeout>

  const follow = () => {
    const former = page
    page = navigationRef.getCurrentRoute()
    if (!page || !former || page === former) return
    const presses = takePresses()
    pressedOn.set(former, presses)
    // What was pressed last may have stood in a dialog, which has gone.
    const pressed = pressedOn.get(page)?.findLast((press) => press !== 'TAB' && press?.isConnected)
    // After a press of a tab, the reader stays on the tabs.
    readFrom(presses.at(-1) === 'TAB' ? undefined : (pressed ?? page.key))
  }
  const stopFollowing = navigationRef.addListener('state', () => {
    clearTimeout(timer)
    timer = setTimeout(follow, TRANSITION)
  })
  return () => {
    clearTimeout(timer)
    stopFollowing()
  }
}
