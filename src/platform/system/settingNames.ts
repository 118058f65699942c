/** Environment variables that the build hands on to the running application; `.env.example` describes each. */
export const SETTING_NAMES = [
  'RYX_SHOP_HOST',
  'RYX_TEST1_HOST',
  'RYX_TEST2_HOST',
  'RYX_TEST3_HOST',
  'RYX_DEBUG_HOST',
  'RYX_IMAGE_HOST',
  'RYX_SIGNING_KEY',
  'RYX_PHONE',
  'RYX_APP_VERSION',
  'RYX_APP_STORE_ID',
  'RYX_PUSH_APP_ID',
  'RYX_GOOGLE_ANDROID_WEB_CLIENT_ID',
  'RYX_GOOGLE_IOS_WEB_CLIENT_ID',
  'RYX_GOOGLE_IOS_CLIENT_ID',
  'RYX_APPLE_SERVICE_ID',
  'RYX_MOJEID_HOST',
  'RYX_MOJEID_CLIENT_ID',
  'RYX_TAVORO_HOST',
  'RYX_RETURNS_ADDRESS',
  'RYX_SAMPLE_PDF',
] as const

export type SettingName = (typeof SETTING_NAMES)[number]
export type SettingValues = Partial<Record<SettingName, string>>
