import Constants from 'expo-constants'
import type { SettingValues } from './settingNames'

/** What the build handed on; a variable that was not set is missing. */
export const settingValues: SettingValues = Constants.expoConfig?.extra?.settings ?? {}
