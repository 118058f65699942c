import type { ChoiceKeys } from './choiceKeys.types'

// Phones bring their own keys for every pressable control.
export const choiceKeys: ChoiceKeys['choiceKeys'] = () => ({})

export const sliderKeys: ChoiceKeys['sliderKeys'] = () => ({})

export const focusChoice: ChoiceKeys['focusChoice'] = () => {}
