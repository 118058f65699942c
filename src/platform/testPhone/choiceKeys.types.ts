import type { HostInstance } from 'react-native'

export type ChoiceKeys = {
  /** Properties of a pressable check box or radio button that let the keyboard work it as the system does elsewhere. */
  choiceKeys: (onPress: () => void) => object
  /** Properties of a slider's thumb: the arrows move it by steps, other keys to its ends. */
  sliderKeys: (moveBy: (steps: number) => void) => object
  /** Gives the keyboard to a choice, so that the arrows go on from there. */
  focusChoice: (choice: HostInstance | null) => unknown
}
