import { navigationRef } from './openNestedRoute'

const getPage = () => navigationRef.getCurrentRoute()?.key ?? ''

/** A field would open a phone's keyboard, and a dialog has gone by then: what has opened it is still there. */
const RETURNABLE = ':not(input, textarea, [role=dialog] *)'

/** Who comes back to a page with the keyboard goes on where he left it. The result ends it. */
export const returnFocus = () => {
  /** Weak, because a page that has been closed must not be kept. */
  const left = new Map<string, WeakRef<HTMLElement>>()
  let page = getPage()

  const remember = ({ target }: KeyboardEvent) => {
    if (target instanceof HTMLElement && target.matches(RETURNABLE)) left.set(page, new WeakRef(target))
  }
  const follow = () => {
    if (page === getPage()) return
    page = getPage()
    // Who goes through the tabs stays there.
    if (!document.activeElement?.closest('[role=tablist]')) left.get(page)?.deref()?.focus({ preventScroll: true })
  }

  document.addEventListener('keydown', remember, true)
  const stopFollowing = navigationRef.addListener('state', follow)
  return () => {
    document.removeEventListener('keydown', remember, true)
    stopFollowing()
  }
}
