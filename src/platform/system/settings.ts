import { makeSettings } from './makeSettings'
import { settingValues } from './settingValues'

export const BUILD_SETTINGS = makeSettings(settingValues, 'https://shop.invalid')
