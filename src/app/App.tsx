// This module begins to fetch what the first screen needs, so it comes before everything that only draws.
import '@/navigation/useLinks'
import { useEffect, useState } from 'react'
import { Dimensions } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Style } from '@/components/page/Style'
import { noop } from '@/core/presence'
import { GlobalSwrConfig } from '@/data/reading/GlobalSwrConfig'
import { AlertHost } from '@/platform/dialogs/alert'
import { ToastHost } from '@/platform/dialogs/toast'
import { PhoneRoot } from '@/platform/frame/PhoneRoot'
import { splash } from '@/platform/frame/splash'
import { configureAppleSignIn } from '@/platform/signIn/apple'
import { facebookSignIn } from '@/platform/signIn/facebook'
import { googleSignIn } from '@/platform/signIn/google'
import { configuration } from '@/platform/signIn/googleConfiguration'
import { useHydration } from '@/state/store/hydrationHooks'
import { ColorThemeProvider } from '@/theme/ColorThemeProvider'
import Container from './Container'
import { GlobalErrorBoundary } from './GlobalErrorBoundary'

splash.keep().catch(noop)

// A browser measures its window late, and nothing would be drawn until then.
const WINDOW = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}

/** A service that cannot be set up reports its own failure when the customer presses its button. */
const setUpSignIn = () =>
  Promise.allSettled(
    [facebookSignIn.configure, configureAppleSignIn, () => googleSignIn.configure(configuration)].map(async (setUp) =>
      setUp(),
    ),
  )

/** The root of the application. Screens wait for the restored store, the splash picture also for the sign-in services. */
export const App = () => {
  const isHydrated = useHydration()
  const [isSignInReady, setIsSignInReady] = useState(false)

  useEffect(() => {
    void setUpSignIn().then(() => setIsSignInReady(true))
  }, [])

  useEffect(() => {
    if (isHydrated && isSignInReady) {
      splash.hide().catch(noop)
    }
  }, [isHydrated, isSignInReady])

  return (
    <PhoneRoot>
      <ColorThemeProvider defaultTheme="LIGHT" useStorage>
        <GlobalErrorBoundary>
          <SafeAreaProvider initialMetrics={WINDOW}>
            <Style>
              {isHydrated && (
                <GlobalSwrConfig>
                  <Container />
                </GlobalSwrConfig>
              )}
            </Style>
          </SafeAreaProvider>
        </GlobalErrorBoundary>
        <ToastHost />
        <AlertHost />
      </ColorThemeProvider>
    </PhoneRoot>
  )
}
