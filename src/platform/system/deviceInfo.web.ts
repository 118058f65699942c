import Constants from 'expo-constants'
import type { DeviceInfo } from './deviceInfo.types'
import { playedSystem } from './playedSystem'
import { settingValues } from './settingValues'

export const deviceInfo: DeviceInfo = {
  os: playedSystem === 'ios' ? 'iOS' : 'Android',
  systemVersion: playedSystem === 'ios' ? '26' : '16',
  model: 'Browser',
  appVersion: settingValues.RYX_APP_VERSION || (Constants.expoConfig?.version ?? ''),
  buildNumber: '1',
  screen: { width: window.innerWidth, height: window.innerHeight, scale: window.devicePixelRatio },
}
