import { useEffect, useRef } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Lets the screen reader say a text once it has finished what it is saying. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })

/**
 * Has the screen reader say a text each time it changes, but not when it first appears. Spread the result into the element
 * that shows the text. iPhones know no live regions, and React Native does not tell Android of those on a text.
 */
export const useLiveText = (text: string) => {
  const said = useRef('')

  useEffect(() => {
    if (!text) return
    if (said.current && said.current !== text) announce(text)
    said.current = text
  }, [text])
  return {}
}
