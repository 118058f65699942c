import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { Dimensions } from 'react-native'
import type { DeviceInfo } from './deviceInfo.types'
import { playedSystem } from './playedSystem'

const { width, height, scale } = Dimensions.get('window')

export const deviceInfo: DeviceInfo = {
  os: playedSystem === 'ios' ? 'iOS' : 'Android',
  systemVersion: Device.osVersion ?? '',
  model: Device.modelName ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  screen: { width, height, scale },
}
