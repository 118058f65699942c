import { Platform } from 'react-native'
import type { PhoneSystem } from './playedSystem.types'

export const playedSystem: PhoneSystem = Platform.OS === 'ios' ? 'ios' : 'android'
