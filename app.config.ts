import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import type { ExpoConfig } from 'expo/config'
import { makeSettings } from './src/platform/system/makeSettings.ts'
import { SETTING_NAMES } from './src/platform/system/settingNames.ts'

const { env } = process

const ownSettings = join(__dirname, '.env')
// Expo ends a bare value at a #, and takes $ for the beginning of another setting's name, both without a word.
if (existsSync(ownSettings) && /^RYX_\w+=((|[^"'\n]*\S)#|.*(?<!\\)\$)/m.test(readFileSync(ownSettings, 'utf8'))) {
  throw new Error('In .env, quote a value that holds a #, and write $ as \\$')
}

// Without settings all works with placeholders, which customers of a release must never get.
if (env.RYX_BUILD_NUMBER !== undefined) {
  const needed = Object.keys(parseEnv(readFileSync(join(__dirname, '.env.example'), 'utf8')))
  const missing = needed.filter((name) => !env[name])
  if (!/^[1-9]\d*$/.test(env.RYX_BUILD_NUMBER)) missing.push('a whole number in RYX_BUILD_NUMBER')
  if (missing.length > 0) throw new Error(`A release needs ${missing.join(', ')}`)
}

/** Runtime settings end in the shipped application, where anybody can read them: no password belongs among them. */
const settings = Object.fromEntries(SETTING_NAMES.map((name) => [name, env[name]]))

const { hosts, google } = makeSettings(settings, 'https://shop.invalid')
/** Where mojeID sends the customer back to; the shop's address may have a path of its own. */
const mojeIdReturn = new URL(`${hosts.PRODUCTION}/mojeid/verify/mobile`)

/** The oldest iOS that runs the application, and the extension that shows its notifications. */
const IOS_VERSION = '16.4'

const fontFolder = './node_modules/@expo-google-fonts/open-sans'
const fonts = {
  'OpenSans-Light': `${fontFolder}/300Light/OpenSans_300Light.ttf`,
  'OpenSans-Regular': `${fontFolder}/400Regular/OpenSans_400Regular.ttf`,
  'OpenSans-Medium': `${fontFolder}/500Medium/OpenSans_500Medium.ttf`,
  'OpenSans-SemiBold': `${fontFolder}/600SemiBold/OpenSans_600SemiBold.ttf`,
  'OpenSans-Bold': `${fontFolder}/700Bold/OpenSans_700Bold.ttf`,
}

const config: ExpoConfig = {
  name: 'Ryxshop',
  slug: 'ryxshop',
  scheme: 'ryxapp',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  extra: { settings },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  ios: {
    bundleIdentifier: 'cz.ryxshop.app',
    buildNumber: env.RYX_BUILD_NUMBER,
    appleTeamId: env.RYX_APPLE_TEAM_ID,
    // HTTPS and the system's own storage are all the encryption there is.
    config: { usesNonExemptEncryption: false },
    googleServicesFile: env.RYX_GOOGLE_SERVICES_PLIST || './native/GoogleService-Info.plist',
    entitlements: { 'com.apple.developer.applesignin': ['Default'] },
    // The sign-in page of mojeID ends on the shop's domain, which the system hands over to "webcredentials" only.
    associatedDomains: [`applinks:${mojeIdReturn.hostname}`, `webcredentials:${mojeIdReturn.hostname}`],
    infoPlist: {
      LSApplicationQueriesSchemes: ['tel', 'mailto', 'maps', 'itms-apps'],
      // An embedded page offers to save its pictures, which ends the application without this text.
      NSPhotoLibraryAddUsageDescription: 'Mezi fotografie ukládáte obrázky z otevřených stránek.',
      // Else the system's own menus and dialogs speak English inside the application.
      CFBundleDevelopmentRegion: 'cs',
      CFBundleLocalizations: ['cs'],
      // By this id and country the application finds its newest version in the store.
      AppStoreID: env.RYX_APP_STORE_ID,
      AppStoreCountry: 'cz',
      // Else Firebase measures each call once more by itself, with the words that customers have typed into its address. On
      // Android it does so only with the plugin of "@react-native-firebase/perf", which is left out for this reason.
      firebase_performance_instrumentation_enabled: false,
    },
  },
  android: {
    package: 'cz.ryxshop.app',
    versionCode: Number(env.RYX_BUILD_NUMBER ?? 1),
    googleServicesFile: env.RYX_GOOGLE_SERVICES_JSON || './native/google-services.json',
    allowBackup: false,
    // Libraries bring these rights along, and nothing here uses them.
    blockedPermissions: [
      'CAMERA',
      'SYSTEM_ALERT_WINDOW',
      'READ_EXTERNAL_STORAGE',
      'WRITE_EXTERNAL_STORAGE',
      'ACCESS_ADSERVICES_AD_ID',
      'com.google.android.gms.permission.AD_ID',
    ],
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#1a506f' },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: mojeIdReturn.hostname, path: mojeIdReturn.pathname }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  plugins: [
    './native/withAppStart',
    './native/withLinkQueries',
    './native/withOneDirection',
    './native/withExtensionFirst',
    [
      'expo-build-properties',
      {
        ios: { useFrameworks: 'static', deploymentTarget: IOS_VERSION },
        // A local shop speaks plain HTTP.
        android: { usesCleartextTraffic: hosts.PRODUCTION.startsWith('http:') },
      },
    ],
    [
      'expo-splash-screen',
      {
        image: './assets/splash.png',
        imageWidth: 160,
        backgroundColor: '#ffffff',
        dark: { backgroundColor: '#000000' },
      },
    ],
    [
      'expo-font',
      {
        // iOS knows a face by the name inside its file, Android by the name given here.
        ios: { fonts: Object.values(fonts) },
        android: {
          fonts: Object.entries(fonts).map(([fontFamily, path]) => ({
            fontFamily,
            fontDefinitions: [{ path, weight: 400 }],
          })),
        },
      },
    ],
    // Apple refuses an application without a text for each facility that its libraries could use, used or not.
    ['expo-secure-store', { faceIDPermission: 'Face ID chrání údaje uložené v aplikaci.' }],
    'expo-web-browser',
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Poloha slouží k nalezení nejbližší prodejny.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        locationFullAccuracyPermission: false,
        motionUsagePermission: 'Pohyb zpřesňuje polohu při hledání nejbližší prodejny.',
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Fotografie přikládáte k recenzím, reklamacím a svému profilu.',
        cameraPermission: 'Fotoaparátem pořídíte fotografii k recenzi, reklamaci nebo profilu.',
        microphonePermission: false,
      },
    ],
    ['react-native-maps', { androidGoogleMapsApiKey: env.RYX_GOOGLE_MAPS_KEY || 'placeholder' }],
    // Signing for the store turns the mode into "production".
    ['onesignal-expo-plugin', { mode: 'development', iPhoneDeploymentTarget: IOS_VERSION }],
    // Firebase comes as a Swift package by default, which cannot be linked statically.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    // The permission to track is asked for Facebook's sign-in only.
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    '@react-native-firebase/crashlytics',
    [
      '@react-native-google-signin/google-signin',
      // Google signs nobody in here unless the application answers to its reversed client id.
      { iosUrlScheme: google.iosClientId.split('.').reverse().join('.') },
    ],
    [
      'react-native-fbsdk-next',
      {
        appID: env.RYX_FACEBOOK_APP_ID || '0',
        clientToken: env.RYX_FACEBOOK_CLIENT_TOKEN || 'placeholder',
        displayName: 'Ryxshop',
        scheme: `fb${env.RYX_FACEBOOK_APP_ID || '0'}`,
        iosUserTrackingPermission:
          'Facebook pozná, že se přihlašujete do naší aplikace. Bez svolení přihlášení přes něj nefunguje.',
      },
    ],
  ],
  // A library that only some pages use stays out of the first download of the browser.
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
}

export default config
