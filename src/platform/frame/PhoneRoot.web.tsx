import { type PropsWithChildren, useEffect } from 'react'
import { pressLinksByKey } from './pressLinks.web'
import { pullRowsWithMouse } from './pullRows.web'

export const PhoneRoot = ({ children }: PropsWithChildren) => {
  useEffect(pullRowsWithMouse, [])
  useEffect(pressLinksByKey, [])
  return children
}
