import type { PropsWithChildren } from 'react'

/** Wraps long lists. A phone leaves the layout of a covered screen as it is, so there is nothing to do. */
export const RestWhenCovered = ({ children }: PropsWithChildren) => children
