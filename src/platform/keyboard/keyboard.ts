import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'

export const dismissKeyboard = () => Keyboard.dismiss()

export const useKeyboardShown = () => {
  const [isShown, setIsShown] = useState(() => Keyboard.isVisible())

  useEffect(() => {
    const showing = Keyboard.addListener('keyboardDidShow', () => setIsShown(true))
    const hiding = Keyboard.addListener('keyboardDidHide', () => setIsShown(false))
    return () => {
      showing.remove()
      hiding.remove()
    }
  }, [])

  return isShown
}
