import type { PropsWithChildren } from 'react'

export const PhoneRoot = ({ children }: PropsWithChildren) => children
