import type { ReaderProps } from './reader.types'

// A browser's screen reader knows every role and state, and goes on from the focus.

export { Text as HeadingText } from 'react-native'
export const useHeading = () => undefined
export const notePress = (_pressed?: unknown) => {}
export const forReader = <Props extends ReaderProps>(props: Props) => props
