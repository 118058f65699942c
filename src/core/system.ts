import { deviceInfo } from '@/platform/system/deviceInfo'
import { playedSystem } from '@/platform/system/playedSystem'

/** The phone that the application runs on; the browser build plays one of the two. */
export const SYSTEM = {
  isIos: playedSystem === 'ios',
  isAndroid: playedSystem === 'android',
}

const DEVELOPMENT_VERSIONS = SYSTEM.isIos ? ['1.0', '0.0.1'] : ['DEV']

export const VERSION = {
  number: deviceInfo.appVersion,
  isDev: DEVELOPMENT_VERSIONS.includes(deviceInfo.appVersion),
}

/** @public Unused so far. The platform's short name and its version code. */
export const DEVICE = SYSTEM.isIos ? { platform: 'IOS', versionCode: '105' } : { platform: 'AN', versionCode: '360' }

/** @public Unused so far. How many elements of the given width fit side by side on the screen, less the offset. */
export const getWidthMaxElements = (offset = 0, elementWidth = 100) =>
  Math.floor((deviceInfo.screen.width - offset) / elementWidth)
