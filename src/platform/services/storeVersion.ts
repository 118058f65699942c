import { checkForUpdate } from 'expo-in-app-updates'
import type { StoreVersion } from './storeVersion.types'

export const storeVersion: StoreVersion = {
  check: async () => ({ isNeeded: (await checkForUpdate()).updateAvailable }),
}
