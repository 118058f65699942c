import { useContext } from 'react'
import { useWindowDimensions } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { MOST_WIDTH } from './mostWidth'

/** The area that pages are drawn in. It changes when the phone is turned or unfolded, and leaves out a camera at its side. */
export const useFrame = () => {
  const { width, height } = useWindowDimensions()
  const { left = 0, right = 0 } = useContext(SafeAreaInsetsContext) ?? {}
  return { width: Math.min(width, MOST_WIDTH) - left - right, height }
}

/** On the narrowest phones a crowded row leaves out what can be missed. */
export const useIsNarrow = () => useFrame().width < 350
