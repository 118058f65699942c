import { act, type screen } from '@testing-library/react-native'

/** For tests of what a phone does and a browser does not. */

type Element = ReturnType<typeof screen.getByText>
export type PhoneEvent = [element: Element, handler: `on${string}`, value?: unknown]

/** A phone hands over all events of one beat, and draws only afterwards. */
export const reportAtOnce = (...events: PhoneEvent[]) =>
  act(async () => {
    for (const [element, handler, value] of events) element.props[handler](value)
  })

/** With the keyboard up, each scrolling view around an element can take the tap for closing it. Also around a dialog. */
export const getsFirstTap = ({ type, props, parent }: Element): boolean =>
  (type !== 'RCTScrollView' || props.keyboardShouldPersistTaps === 'handled') && (!parent || getsFirstTap(parent))
