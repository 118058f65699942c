import { createRef, type ReactNode, type RefObject, useState } from 'react'
import type { FlatListInstance } from 'react-native'
import { createCtx } from '@/core/createCtx'

type HomePageScrollUp = {
  /** The list of the home page, set by the page itself. */
  homeSectionRef: RefObject<FlatListInstance | null>
  homeTabListeners: Record<'tabPress' | 'focus' | 'blur', () => void>
}

const [useHomePageScrollUp, Provider] = createCtx<HomePageScrollUp>()

export { useHomePageScrollUp }

const createScrollUp = (): HomePageScrollUp => {
  const homeSectionRef = createRef<FlatListInstance>()
  let isFocused = true
  return {
    homeSectionRef,
    homeTabListeners: {
      tabPress: () => {
        // A press from another tab returns to where the customer was.
        if (isFocused) {
          homeSectionRef.current?.scrollToOffset({ offset: 0 })
        }
      },
      focus: () => {
        isFocused = true
      },
      blur: () => {
        isFocused = false
      },
    },
  }
}

/** A press on the tab of the home page, while it is shown, leads to its top. */
export const HomePageScrollUpProvider = ({ children }: { children: ReactNode }) => {
  const [scrollUp] = useState(createScrollUp)
  return <Provider value={scrollUp}>{children}</Provider>
}
