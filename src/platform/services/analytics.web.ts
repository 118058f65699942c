import { recordCall } from '../testPhone/testPhone.web'
import type { Analytics } from './analytics.types'

export const analytics: Analytics = {
  logEvent: async (name, params) => recordCall('analytics.logEvent', { name, params }),
}
