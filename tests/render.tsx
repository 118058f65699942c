import { render } from '@testing-library/react-native'
import type { PropsWithChildren, ReactElement } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { ColorThemeProvider } from '@/theme/ColorThemeProvider'

const Providers = ({ children }: PropsWithChildren) => (
  <GestureHandlerRootView>
    <ColorThemeProvider defaultTheme="LIGHT">{children}</ColorThemeProvider>
  </GestureHandlerRootView>
)

/** Draws a component inside what every screen has around it. */
export const renderApp = (element: ReactElement) => render(element, { wrapper: Providers })
