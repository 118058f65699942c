import { type PropsWithChildren, useEffect } from 'react'
import { pullRowsWithMouse } from './pullRows.web'

export const PhoneRoot = ({ children }: PropsWithChildren) => {
  useEffect(pullRowsWithMouse, [])
  return children
}
