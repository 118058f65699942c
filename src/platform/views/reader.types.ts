import type { Role } from 'react-native'

export type ReaderProps = { role?: Role; 'aria-pressed'?: boolean }
