import type { StoreVersion } from './storeVersion.types'
import { playCall } from './testPhone.web'

export const storeVersion: StoreVersion = {
  check: (options) => playCall('storeVersion.check', options, () => ({ isNeeded: false })),
}
