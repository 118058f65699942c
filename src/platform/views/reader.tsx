import { NavigationRouteContext } from '@react-navigation/native'
import { useContext } from 'react'
import { AccessibilityInfo, type HostInstance, Platform, Text, TextInput, type TextProps } from 'react-native'
import type { ReaderProps } from './reader.types'

/** VoiceOver has no word for these roles, and would not say that they can be pressed. */
const WITHOUT_WORD = Platform.select<ReaderProps['role'][]>({ ios: ['combobox', 'tab'], default: [] })

/** Puts the role and state of a pressable into words that phones know. They have no pressed button, but a chosen one. */
export const forReader = <Props extends ReaderProps>({ role, 'aria-pressed': isPressed, ...props }: Props) => ({
  ...props,
  role: WITHOUT_WORD.includes(role) ? ('button' as const) : role,
  ...(isPressed !== undefined && { 'aria-selected': isPressed }),
})

/** The elements that were pressed since the last `takePresses`, and "TAB" for each tab. */
let presses: (HostInstance | 'TAB' | undefined)[] = []

export const notePress = (pressed?: HostInstance | 'TAB') => void presses.push(pressed)
export const takePresses = () => {
  const taken = presses
  presses = []
  return taken
}

/** The headings that are drawn, in their order, with the key of their page. */
const headings = new Map<HostInstance, string | undefined>()
let awaited: HostInstance | string | undefined

/** Lets the screen reader go on from an element, or from the first heading of a page as soon as it has one. */
export const readFrom = (place?: HostInstance | string) => {
  const element = typeof place === 'string' ? [...headings].find(([, page]) => page === place)?.[0] : place
  awaited = element ? undefined : place
  // A field that has opened the keyboard keeps the reader.
  if (element && !TextInput.State.currentlyFocusedInput()) AccessibilityInfo.sendAccessibilityEvent(element, 'focus')
}

/** The ref of a heading, by which `readFrom` finds it. */
export const useHeading = () => {
  const page = useContext(NavigationRouteContext)?.key
  return (element: HostInstance | null) => {
    if (!element) return
    headings.set(element, page)
    readFrom(awaited)
    return () => void headings.delete(element)
  }
}

export const HeadingText = (props: TextProps) => <Text ref={useHeading()} {...props} />
