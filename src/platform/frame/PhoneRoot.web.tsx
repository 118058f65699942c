import { type PropsWithChildren, useEffect } from 'react'
// @ts-expect-error: it comes without types.
import { InteractionManager } from 'react-native-web'
import { pressLinksByKey } from './pressLinks.web'
import { pullRowsWithMouse } from './pullRows.web'

// Lists draw their next rows once the browser is idle, which it never is while somebody scrolls. With this limit they do not
// wait, but draw for 8 ms at a time.
InteractionManager.setDeadline(8)

export const PhoneRoot = ({ children }: PropsWithChildren) => {
  useEffect(pullRowsWithMouse, [])
  useEffect(pressLinksByKey, [])
  return children
}
