import { navigationRef } from './openNestedRoute'

const getPage = () => navigationRef.getCurrentRoute()?.key ?? ''

/** Where the focus may return to. A field would open a phone's keyboard, and a dialog is gone by then. */
const RETURNABLE = ':not(input, textarea, [role=dialog] *)'

/** After going back, the keyboard goes on where it was on that page. Returns a function that stops this. */
export const returnFocus = () => {
  /** The last focused element of each page. Weak references, because a closed page must not be kept. */
  const last = new Map<string, WeakRef<HTMLElement>>()
  let page = getPage()

  const remember = ({ target }: KeyboardEvent) => {
    if (target instanceof HTMLElement && target.matches(RETURNABLE)) last.set(page, new WeakRef(target))
  }
  const follow = () => {
    if (page === getPage()) return
    page = getPage()
    // After a press of a tab, the focus stays on the tabs.
    if (!document.activeElement?.closest('[role=tablist]')) last.get(page)?.deref()?.focus({ preventScroll: true })
  }

  document.addEventListener('keydown', remember, true)
  const stopFollowing = navigationRef.addListener('state', follow)
  return () => {
    document.removeEventListener('keydown', remember, true)
    stopFollowing()
  }
}
