import { playedSystem } from '../playedSystem'
import { SETTINGS } from '../settings'
import type { GoogleConfiguration } from './google.types'

export const configuration: GoogleConfiguration = {
  scopes: ['email', 'profile'],
  offlineAccess: true,
  forceCodeForRefreshToken: true,
  webClientId: playedSystem === 'android' ? SETTINGS.google.androidWebClientId : SETTINGS.google.iosWebClientId,
  iosClientId: SETTINGS.google.iosClientId,
}
