import { recordCall } from '../testPhone/testPhone.web'
import type { Splash } from './splash.types'

// The page itself brings the picture, which stands there before any script has run.
export const splash: Splash = {
  keep: async () => recordCall('splash.keep'),
  hide: async () => {
    document.getElementById('splash')?.remove()
    recordCall('splash.hide')
  },
}
