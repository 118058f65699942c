import type { PropsWithChildren } from 'react'
import { Pressable } from 'react-native'

export type MultipleTapProps = PropsWithChildren<{
  onPress: () => void
  touchesNum?: number
  /** The window in milliseconds that the first tap opens. */
  minMsDifference?: number
  testID?: string
}>

// One counter for the whole application: only one of these places can be tapped at a time.
let tapCount = 0

/** Hides an action behind several quick taps. It runs when the window of the first tap has passed. */
export const MultipleTap = ({ children, onPress, touchesNum = 2, minMsDifference = 500, testID }: MultipleTapProps) => {
  const finish = () => {
    const isEnough = tapCount >= touchesNum
    tapCount = 0
    if (isEnough) {
      onPress()
    }
  }

  const tap = () => {
    if (tapCount === 0) {
      setTimeout(finish, minMsDifference)
    }
    tapCount += 1
  }

  return (
    <Pressable onPress={tap} android_disableSound tabIndex={-1} testID={testID}>
      {children}
    </Pressable>
  )
}
