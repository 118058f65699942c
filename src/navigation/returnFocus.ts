import { readFrom, takePresses } from '@/platform/views/reader'
import { navigationRef } from './openNestedRoute'

/** A page slides in for half a second, and what still moves cannot be read. */
const TRANSITION = 600

/**
 * A phone's screen reader would stay at its place on the screen, whatever page comes there. It begins a new page, and in one
 * that it comes back to it goes on from what was pressed. The result ends it.
 */
export const returnFocus = () => {
  /** By the route itself: it goes with its page, and another record in the same place has another one. */
  const left = new WeakMap<object, ReturnType<typeof takePresses>>()
  let page: ReturnType<typeof navigationRef.getCurrentRoute>
  let timer: ReturnType<typeof setTimeout>

  const follow = () => {
    const former = page
    page = navigationRef.getCurrentRoute()
    if (!page || !former || page === former) return
    const presses = takePresses()
    left.set(former, presses)
    // What was pressed last may have stood in a dialog, which has gone.
    const pressed = left.get(page)?.findLast((press) => press !== 'TAB' && press?.isConnected)
    // Who goes through the tabs stays there.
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
