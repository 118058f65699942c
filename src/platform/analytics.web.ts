import type { Analytics } from './analytics.types'
import { recordCall } from './testPhone.web'

export const analytics: Analytics = {
  logEvent: async (name, params) => recordCall('analytics.logEvent', { name, params }),
}
