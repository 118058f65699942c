import { useIsFocused } from '@react-navigation/native'
import { Activity, type PropsWithChildren } from 'react'

/**
 * In a browser a covered screen has no size. A list that measured itself then would take all its rows for visible and
 * draw every one of them.
 */
export const RestWhenCovered = ({ children }: PropsWithChildren) => (
  <Activity mode={useIsFocused() ? 'visible' : 'hidden'}>{children}</Activity>
)
