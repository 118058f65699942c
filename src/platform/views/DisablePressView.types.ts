import type { PropsWithChildren } from 'react'

export type DisablePressViewProps = PropsWithChildren<{ isPressDisabled?: boolean }>
