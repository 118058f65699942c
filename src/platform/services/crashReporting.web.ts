import { recordCall } from '../testPhone/testPhone.web'
import type { CrashReporting } from './crashReporting.types'

export const crashReporting: CrashReporting = {
  setAttribute: async (name, value) => recordCall('crashReporting.setAttribute', { name, value }),
  log: async (text) => recordCall('crashReporting.log', text),
  recordError: async (error) => recordCall('crashReporting.recordError', error.message),
}
