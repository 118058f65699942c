import { playedSystem } from '../system/playedSystem'
import { SETTINGS } from '../system/settings'
import type { GoogleConfiguration } from './google.types'

export const configuration: GoogleConfiguration = {
  scopes: ['email', 'profile'],
  offlineAccess: true,
  forceCodeForRefreshToken: true,
  webClientId: playedSystem === 'android' ? SETTINGS.google.androidWebClientId : SETTINGS.google.iosWebClientId,
  iosClientId: SETTINGS.google.iosClientId,
}
