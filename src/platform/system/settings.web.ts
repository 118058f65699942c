import { makeSettings } from './makeSettings'
import { settingValues } from './settingValues'

/** The local shop also serves the exported application, so the page's own origin is the shop. */
export const BUILD_SETTINGS = makeSettings(settingValues, location.origin)
