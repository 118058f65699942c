import { useEffect, useRef } from 'react'
import { AccessibilityInfo } from 'react-native'

/**
 * Lets the screen reader say a text once it has finished what it is saying. An iPhone would break off an ordinary text as
 * soon as another page takes the reader.
 */
export const announce = (text: string, priority?: 'high') =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority })

/**
 * Says a text each time it has become another one; nothing while it is not known. The result belongs to the element that
 * shows it. iPhones know no live regions, and React Native hands none of a text on to Android.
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
