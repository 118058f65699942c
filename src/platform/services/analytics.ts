import { getAnalytics, logEvent } from '@react-native-firebase/analytics'
import type { Analytics } from './analytics.types'

export const analytics: Analytics = {
  // The package types each standard event on its own; this overload takes any name.
  logEvent: async (name, params) => logEvent(getAnalytics(), name as 'custom', { ...params }),
}
