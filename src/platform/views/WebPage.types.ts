import type { StyleProp, ViewStyle } from 'react-native'

/** Draws an https page; any other address draws nothing. */
export type WebPageProps = { uri: string; title?: string; style?: StyleProp<ViewStyle> }
