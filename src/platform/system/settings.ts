import { makeSettings } from './makeSettings'
import { settingValues } from './settingValues'

export const SETTINGS = makeSettings(settingValues, 'https://shop.invalid')
