import { useContext } from 'react'
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context'

/** The application draws under the system's status bar, too. An error page can stand outside the provider of the insets. */
export const useStatusBarHeight = () => (useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets)?.top ?? 0
