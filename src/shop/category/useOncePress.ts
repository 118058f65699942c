import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'

/** Runs the action once each time that its screen is looked at, so that a double tap opens one page. */
export const useOncePress = (action: () => void) => {
  const isPressed = useRef(false)

  useFocusEffect(
    useCallback(() => {
      isPressed.current = false
    }, []),
  )

  return () => {
    if (!isPressed.current) {
      isPressed.current = true
      action()
    }
  }
}
