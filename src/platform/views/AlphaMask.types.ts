import type { PropsWithChildren } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** The content's opacity changes from the left edge (`at` 0) to the right one (`at` 1). */
export type AlphaMaskProps = PropsWithChildren<{
  stops: { at: number; opacity: number }[]
  style?: StyleProp<ViewStyle>
}>
