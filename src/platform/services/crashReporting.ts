import { getCrashlytics, log, recordError, setAttribute } from '@react-native-firebase/crashlytics'
import type { CrashReporting } from './crashReporting.types'

export const crashReporting: CrashReporting = {
  setAttribute: async (name, value) => {
    await setAttribute(getCrashlytics(), name, value)
  },
  log: async (text) => log(getCrashlytics(), text),
  recordError: async (error, place) => recordError(getCrashlytics(), error, place),
}
