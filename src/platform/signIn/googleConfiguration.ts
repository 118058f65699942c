import { playedSystem } from '../system/playedSystem'
import { BUILD_SETTINGS } from '../system/settings'
import type { GoogleConfiguration } from './google.types'

export const configuration: GoogleConfiguration = {
  scopes: ['email', 'profile'],
  offlineAccess: true,
  forceCodeForRefreshToken: true,
  webClientId:
    playedSystem === 'android' ? BUILD_SETTINGS.google.androidWebClientId : BUILD_SETTINGS.google.iosWebClientId,
  iosClientId: BUILD_SETTINGS.google.iosClientId,
}
