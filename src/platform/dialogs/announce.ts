import { AccessibilityInfo } from 'react-native'

/** Lets the screen reader say a text once it has finished what it is saying. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
