import { playCall } from '../testPhone/testPhone.web'
import type { StoreVersion } from './storeVersion.types'

export const storeVersion: StoreVersion = {
  check: (options) => playCall('storeVersion.check', options, () => ({ isNeeded: false })),
}
