import type { PropsWithChildren } from 'react'
import type { ViewProps } from 'react-native'

/**
 * `fadeIn` when it is first shown, `pulse` for ever; `slide` and `dim` soften changes of its place, colour and opacity.
 */
export type Motion = 'fadeIn' | 'pulse' | 'slide' | 'dim'

export type MovingViewProps = PropsWithChildren<ViewProps & { motion?: Motion; delay?: number }>
