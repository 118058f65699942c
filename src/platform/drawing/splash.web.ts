import { recordCall } from '../testPhone/testPhone.web'
import type { Splash } from './splash.types'

// A page has no splash picture; the record tells a test when the first screen is ready.
export const splash: Splash = {
  keep: async () => recordCall('splash.keep'),
  hide: async () => recordCall('splash.hide'),
}
