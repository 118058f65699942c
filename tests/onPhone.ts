import { act, type screen } from '@testing-library/react-native'

/** For tests of what a phone does and a browser does not. */

type Element = ReturnType<typeof screen.getByText>
export type PhoneEvent = [element: Element, handler: `on${string}`, value?: unknown]

/** Reports several events before anything is drawn anew, as a phone does. */
export const reportAtOnce = (...events: PhoneEvent[]) =>
  act(async () => {
    for (const [element, handler, value] of events) element.props[handler](value)
  })

/**
 * Whether a tap reaches the element while the keyboard is open: each scrolling view around it, even outside of its
 * dialog, could take the tap and close the keyboard.
 */
export const getsFirstTap = ({ type, props, parent }: Element): boolean =>
  (type !== 'RCTScrollView' || props.keyboardShouldPersistTaps === 'handled') && (!parent || getsFirstTap(parent))
