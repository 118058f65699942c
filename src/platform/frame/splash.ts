import * as SplashScreen from 'expo-splash-screen'
import type { Splash } from './splash.types'

export const splash: Splash = {
  keep: async () => {
    await SplashScreen.preventAutoHideAsync()
  },
  hide: () => SplashScreen.hideAsync(),
}
