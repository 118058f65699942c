import type { CrashReporting } from './crashReporting.types'
import { recordCall } from './testPhone.web'

export const crashReporting: CrashReporting = {
  setAttribute: async (name, value) => recordCall('crashReporting.setAttribute', { name, value }),
  log: async (text) => recordCall('crashReporting.log', text),
  recordError: async (error) => recordCall('crashReporting.recordError', error.message),
}
