import type { NavigationState } from '@react-navigation/native'
import { useStore } from '@/state/store/useStore'
import { countBackSteps } from './countBackSteps'
import { navigationRef } from './openNestedRoute'

const getPlace = (): number => window.history.state?.place ?? 0
const setPlace = (place: number) => window.history.replaceState({ place }, '', '/')

/** On a phone "back" closes an open dialog first. Ours listen for the Escape key. */
const closeDialog = () => {
  const isOpen = document.querySelector('[role="dialog"]') !== null
  if (isOpen) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
  return isOpen
}

/**
 * Gives the browser one history entry for each step back that the application has, so that its back button does what a
 * phone's does. An entry holds only its number. Returns a function that stops this.
 */
export const followBrowserHistory = () => {
  /** The pages last open at each place, for the forward button. Forgotten with the customer, whose data they hold. */
  const seen: NavigationState[] = []
  let move: ReturnType<typeof setTimeout> | undefined

  /** The browser moves a little later, and tells by `popstate`; it tells nothing when it cannot go that far. */
  const moveBy = (steps: number) => {
    move = setTimeout(() => {
      move = undefined
      setPlace(getPlace() + steps)
    }, 1000)
    window.history.go(steps)
  }

  const follow = () => {
    const state = navigationRef.getRootState()
    if (move || !state) return
    const place = getPlace()
    const steps = countBackSteps(state)
    if (steps < place) moveBy(steps - place)
    if (steps > place) seen.length = place + 1
    for (let next = place + 1; next <= steps; next++) window.history.pushState({ place: next }, '', '/')
    seen[steps] = state
  }

  const goTo = (place: number) => {
    const steps = countBackSteps(navigationRef.getRootState())
    if (place > steps) {
      if (seen[place]) navigationRef.resetRoot(seen[place])
    } else if (!closeDialog()) {
      for (let left = steps; left > place; left--) navigationRef.goBack()
    }
    // A page may refuse to be left, or lead elsewhere.
    const reached = countBackSteps(navigationRef.getRootState())
    if (reached !== place) moveBy(reached - place)
  }

  const listen = () => {
    if (move) {
      clearTimeout(move)
      move = undefined
      follow()
    } else {
      goTo(getPlace())
    }
  }

  setPlace(getPlace())
  follow()
  const stopFollowing = navigationRef.addListener('state', follow)
  const stopForgetting = useStore.subscribe(({ auth, environment }, before) => {
    if (auth.isLoggedIn !== before.auth.isLoggedIn || environment.url !== before.environment.url) seen.length = 0
  })
  window.addEventListener('popstate', listen)
  return () => {
    stopFollowing()
    stopForgetting()
    window.removeEventListener('popstate', listen)
  }
}
