import type { NavigationContext } from '@react-navigation/native'
import type { ContextType } from 'react'
import { AppState } from 'react-native'
import { onReconnect } from '@/platform/network/network'

/** Undefined for components outside of all screens. */
export type ScreenNavigation = ContextType<typeof NavigationContext>

/** Whether a customer can see the screen; outside every screen the application itself counts. */
export const isScreenShown = (navigation: ScreenNavigation) =>
  AppState.currentState !== 'background' && (!navigation || navigation.isFocused())

const onFront = (listener: () => void) => {
  let wasAway = false
  const subscription = AppState.addEventListener('change', (state) => {
    if (wasAway && state === 'active') {
      listener()
    }
    // An iPhone passes through "inactive" on the way back, and for a mere system dialog too.
    wasAway = state === 'background' || (wasAway && state !== 'active')
  })
  return () => subscription.remove()
}

type AddScreenListener = (event: 'focus' | 'blur', listener: () => void) => () => void

/** Calls the listener each time that the customer comes back to the screen. */
export const onFocusAgain = (addListener: AddScreenListener, listener: () => void) => {
  let wasLeft = false
  const stopBlur = addListener('blur', () => {
    wasLeft = true
  })
  const stopFocus = addListener('focus', () => {
    if (wasLeft) {
      wasLeft = false
      listener()
    }
  })
  return () => {
    stopBlur()
    stopFocus()
  }
}

/** Calls the listener when the screen, or the whole application, is looked at again. The result ends it. */
export const onScreenReturn = (navigation: ScreenNavigation, listener: () => void) => {
  const stopFront = onFront(() => isScreenShown(navigation) && listener())
  const stopFocusAgain = navigation && onFocusAgain(navigation.addListener, listener)
  return () => {
    stopFront()
    stopFocusAgain?.()
  }
}

/**
 * Calls the listener when what the screen shows may be out of date: it is looked at again, or the connection is back
 * meanwhile.
 */
export const onFreshLook = (navigation: ScreenNavigation, listener: () => void) => {
  const stopReturn = onScreenReturn(navigation, listener)
  const stopReconnect = onReconnect(() => isScreenShown(navigation) && listener())
  return () => {
    stopReturn()
    stopReconnect()
  }
}
