import { initialWindowMetrics } from 'react-native-safe-area-context'

/** The application draws under the system's status bar, too. */
export const STATUS_BAR_HEIGHT = initialWindowMetrics?.insets.top ?? 0
